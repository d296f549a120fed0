/*
 * Helps with interface pictures, labels, touches and particle effects, through static members
 * added to CommonUtils. The particle methods share the Emitting flag: playing sets it, stopping
 * clears it, and ParticleSystemLength leaves out effects where it is off.
 */
using System.Globalization;

namespace Orvane;

public static class SpareInterface
{
    extension(CommonUtils)
    {
        public static void SetNativeSizeWithoutUnitScale(Image? img)
        {
            // The override is used only when there is no Sprite. A null image or one without
            // either picture is left as it is.
            if ((img?.Sprite ?? img?.OverrideSprite) is { } sprite)
                ((RectNode)img!.Node).Size = sprite.Size;
        }

        /// <summary>Centres a text that fits into one line; a longer one begins at the upper left.</summary>
        public static void AdaptText(Label label)
        {
            var font = label.Font ?? Font.Default;
            var width = 0f;
            // Walks by text element, so a surrogate pair or a letter with combining marks is
            // measured as one.
            for (var letters = StringInfo.GetTextElementEnumerator(label.Text); letters.MoveNext();)
                width += font.Advance(letters.GetTextElement(), label.FontSize, label.Bold);
            // A text exactly as wide as its box still counts as fitting.
            label.Align = width > ((RectNode)label.Node).Size.X ? Align.TopLeft : Align.Center;
        }

        /// <summary>The pointer lies on something of this canvas.</summary>
        public static bool IsPointerOverUIObject(Canvas? uiRaycaster) =>
            uiRaycaster.Exists() && Input.Touches is [var touch, ..] && uiRaycaster.Hit(touch.Position).Count > 0;

        /// <summary>Starts an object's particle effect anew.</summary>
        public static void PlayParticleSystem(SceneObject obj)
        {
            if (obj.Get<ParticleView>() is not { } particles)
                return;
            particles.Clear();
            // Needed after StopParticleSystem, which turns this off.
            particles.Emitting = true;
            particles.Play();
        }

        public static void PauseParticleSystem(SceneObject obj) => obj.Get<ParticleView>()?.Pause();

        public static void StopParticleSystem(SceneObject obj)
        {
            if (obj.Get<ParticleView>() is not { } particles)
                return;
            particles.Emitting = false;
            particles.Clear();
            particles.Stop();
        }

        /// <summary>Seconds until the last particle of an effect is gone; -1 for one that never ends.</summary>
        public static float ParticleSystemLength(SceneObject obj)
        {
            var length = 0f;
            foreach (var particles in obj.Below<ParticleView>())
            {
                if (!particles.Emitting)
                    continue;
                // One looping effect decides for the whole object, whatever the others would give.
                if (particles.Loop)
                    return -1;
                var lifetime = particles.Lifetime.Y;
                // Without a rate the duration doesn't count. With delay 1, duration 5 and lifetime
                // 3, a positive rate gives 1 + 5 = 6, a rate of 0 gives 1 + 3 = 4.
                length = Math.Max(length, particles.Delay + (particles.Rate <= 0 ? lifetime : Math.Max(particles.Duration, lifetime)));
            }
            return length;
        }
    }
}

using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Many short-lived copies of a picture. Where a member is a range, each particle draws its own value from it.</summary>
public sealed class ParticleView : Renderer, IAnimated
{
    // Effects have a chance of their own: how often they are drawn must not change a game that is played again.
    private static readonly Random random = new(1);
    private static Sprite? dot;

    private string areaText = "";
    private float[] area = [];
    private Particle[] particles = [];
    private int count;
    private float time, owed;
    private bool begun, paused, stopped;

    public bool Emitting { get; set; } = true;
    /// <summary>Particles a second, as long as <see cref="Duration"/> lasts.</summary>
    public float Rate { get; set; }
    public bool Loop { get; set; }
    public float Duration { get; set; } = 1;
    public float Delay { get; set; }
    /// <summary>A range, in seconds.</summary>
    public Vector2 Lifetime { get; set; } = new(1, 1);
    public Material? TrailMaterial { get; set; }
    public bool IsPlaying => begun && !paused && (MoreToCome || count > 0);

    /// <summary>Without one: a soft dot.</summary>
    [Authored] internal Sprite? Sprite { get; set; }
    /// <summary>Particles at once when it begins, and each time it begins again.</summary>
    [Authored] internal int Burst { get; set; }
    [Authored] internal Vector2 Speed { get; set; }
    /// <summary>The larger side of the picture.</summary>
    [Authored] internal Vector2 Size { get; set; } = new(20, 20);
    /// <summary>Directions of flight, in degrees.</summary>
    [Authored] internal Vector2 Angle { get; set; } = new(0, 360);
    /// <summary>Degrees a second.</summary>
    [Authored] internal Vector2 Turn { get; set; }
    /// <summary>Upwards; below 0 particles fall.</summary>
    [Authored] internal float Gravity { get; set; }
    /// <summary>The share of its speed that a particle loses in a second, at the beginning.</summary>
    [Authored] internal float Drag { get; set; }
    /// <summary>Where particles are born: a radius, or width and height.</summary>
    [Authored]
    internal string Area
    {
        get => areaText;
        set
        {
            var numbers = Values.ReadNumbers(value);
            if (numbers.Length > 2)
                throw new FormatException($"\"{value}\" is neither a radius nor a width and height");
            (areaText, area) = (value, numbers);
        }
    }
    [Authored] internal Curve? SizeCurve { get; set; }
    [Authored] internal Curve? AlphaCurve { get; set; }
    /// <summary>Length of the tails, in seconds.</summary>
    [Authored] internal float Trail { get; set; }
    /// <summary>Particles stay behind a moving node.</summary>
    [Authored] internal bool InWorld { get; set; }

    // Where a particle is follows from its age alone, so its tail needs no memory.
    private struct Particle
    {
        public Vector2 From, Velocity;
        public float Age, Life, Size, Angle, Turn;
    }

    private bool MoreToCome => Emitting && (Loop || time <= Delay || Rate > 0 && time < Delay + Duration);

    public void Emit(int count)
    {
        // Each flies in its own part of the circle: chance alone leaves a burst lopsided.
        for (var i = 0; i < count; i++)
            Bear(0, (i + random.NextSingle()) / count);
    }

    /// <param name="below">With the particles of all objects below.</param>
    public void Play(bool below = true)
    {
        if (below)
            ForAll(Object, static particles => particles.Play(false));
        else if (paused)
            paused = false;
        else if (stopped || !Emitting || !IsPlaying)
            Restart();
    }

    public void Pause(bool below = true)
    {
        if (below)
            ForAll(Object, static particles => particles.Pause(false));
        else
            paused = begun;
    }

    /// <summary>Particles in flight live out.</summary>
    public void Stop(bool below = true)
    {
        if (below)
            ForAll(Object, static particles => particles.Stop(false));
        else
            (Emitting, paused, stopped) = (false, false, true);
    }

    public void Clear(bool below = true)
    {
        if (below)
            ForAll(Object, static particles => particles.Clear(false));
        else
            count = 0;
    }

    private static void ForAll(SceneObject top, Action<ParticleView> action)
    {
        foreach (var component in top.Components)
            if (component is ParticleView particles)
                action(particles);
        foreach (var child in top.Node.ChildList)
            if (child.Object.Active)
                ForAll(child.Object, action);
    }

    internal override Rect LocalBounds => default;

    internal override void SwitchedOn() => Restart();

    internal override void SwitchedOff()
    {
        count = 0;
        begun = false;
    }

    private void Restart()
    {
        // The first burst comes with the next frame: by then whoever made the object has set it up.
        (time, owed, begun, paused, stopped, Emitting) = (0, 0, true, false, false, true);
        // Room from the start on: effects are made ready long before they play.
        var most = Burst + (int)MathF.Ceiling(Rate * Lifetime.Y);
        if (particles.Length < most)
            Array.Resize(ref particles, most);
    }

    void IAnimated.Animate(float delta)
    {
        if (!begun || paused)
            return;
        for (var i = 0; i < count; i++)
        {
            particles[i].Age += delta;
            if (particles[i].Age >= particles[i].Life)
                particles[i--] = particles[--count];
        }
        var before = time;
        time += delta;
        if (!Emitting)
            return;

        if (before <= Delay && time > Delay)
            Emit(Burst);
        while (Loop && Duration > 0 && time >= Delay + Duration)
        {
            time -= Duration;
            before -= Duration;
            Emit(Burst);
        }
        var seconds = (Loop ? time : Math.Min(time, Delay + Duration)) - Math.Max(before, Delay);
        if (seconds <= 0 || Rate <= 0)
            return;
        owed += seconds * Rate;
        // Spread over the frame, so that a fast emitter leaves no clusters.
        for (; owed >= 1; owed--)
            Bear(delta * Math.Min(1, (owed - 1) / (seconds * Rate)), random.NextSingle());
    }

    /// <param name="turn">0 to 1: the direction within <see cref="Angle"/>.</param>
    private void Bear(float age, float turn)
    {
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Max(8, count * 2));
        var way = float.Lerp(Angle.X, Angle.Y, turn) * (MathF.PI / 180);
        var from = area.Length switch
        {
            0 => Vector2.Zero,
            1 => Direction(random.NextSingle() * MathF.Tau) * (MathF.Sqrt(random.NextSingle()) * area[0]),
            _ => new((random.NextSingle() - 0.5f) * area[0], (random.NextSingle() - 0.5f) * area[1]),
        };
        var velocity = Direction(way) * Pick(Speed);
        var size = Pick(Size);
        if (InWorld)
        {
            ref readonly var place = ref Node.Matrix;
            from = Vector2.Transform(from, place);
            velocity = Vector2.TransformNormal(velocity, place);
            size *= MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        }
        particles[count++] = new()
        {
            From = from,
            Velocity = velocity,
            Age = age,
            Life = Math.Max(0.001f, Pick(Lifetime)),
            Size = size,
            Angle = Turn == default ? 0 : random.NextSingle() * 360,
            Turn = Pick(Turn),
        };
    }

    private static Vector2 Direction(float radians) => new(MathF.Cos(radians), MathF.Sin(radians));

    private static float Pick(Vector2 range) => range.X + (range.Y - range.X) * random.NextSingle();

    private Vector2 PlaceOf(in Particle p, float age)
    {
        if (Drag <= 0.001f)
            return p.From + p.Velocity * age + new Vector2(0, Gravity * age * age / 2);
        var end = new Vector2(0, Gravity / Drag);
        return p.From + (p.Velocity - end) * ((1 - MathF.Exp(-Drag * age)) / Drag) + end * age;
    }

    internal override void Draw(Pen pen)
    {
        if (count == 0)
            return;
        if (InWorld)
            pen.MoveTo(Matrix3x2.Identity);
        if (Trail > 0)
            DrawTrails(pen);

        var sprite = Material?.Sprite ?? Sprite ?? (dot ??= SoftDot());
        if (sprite.Texture.Picture is not { } picture)
            return;
        var swarm = Swarm.For(count);
        var source = sprite.Source;
        var unit = 1 / Math.Max(source.Width, source.Height);
        var shade = Shade;
        for (var i = 0; i < count; i++)
        {
            ref readonly var p = ref particles[i];
            var share = p.Age / p.Life;
            var scale = p.Size * (SizeCurve?.At(share) ?? 1) * unit;
            var at = PlaceOf(p, p.Age);
            var (sin, cos) = MathF.SinCos(-(p.Angle + p.Turn * p.Age) * (MathF.PI / 180));
            (sin, cos) = (sin * scale, cos * scale);
            var (x, y) = (source.Width / 2, source.Height / 2);
            swarm.Parts[i] = source;
            swarm.Places[i] = new(cos, sin, at.X - cos * x + sin * y, -at.Y - sin * x - cos * y);
            swarm.Colors[i] = shade.ToSkia(AlphaCurve?.At(share) ?? 1);
        }
        pen.Swarm(picture, swarm);
    }

    private void DrawTrails(Pen pen)
    {
        const int steps = 8;
        var trails = pen.Ribbon;
        var shade = Shade.Times(TrailMaterial?.Color ?? Color.White);
        for (var i = 0; i < count; i++)
        {
            ref readonly var p = ref particles[i];
            var share = p.Age / p.Life;
            var width = p.Size * (SizeCurve?.At(share) ?? 1) / 2;
            var alpha = shade.A * (AlphaCurve?.At(share) ?? 1);
            trails.Begin();
            for (var step = 0; step <= steps; step++)
            {
                var age = p.Age - Trail * step / steps;
                var left = 1 - (float)step / steps;
                trails.Add(PlaceOf(p, Math.Max(0, age)), width * left, shade with { A = alpha * left });
                if (age <= 0)
                    break;
            }
        }
        trails.Draw(pen);
    }

    private static Sprite SoftDot()
    {
        const int size = 64;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        using var shader = SKShader.CreateRadialGradient(new(size / 2, size / 2), size / 2,
            [SKColors.White, SKColors.White.WithAlpha(200), SKColors.White.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(paint);
        return new Sprite(new Texture(surface.Snapshot()), new(0, 0, size, size), new(0.5f), 1);
    }
}

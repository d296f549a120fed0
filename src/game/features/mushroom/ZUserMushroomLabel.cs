/*
 * Writes the player's mushroom count into the label on its own object, at the start and again on
 * each SyncMushroomCount.
 */
namespace Orvane;

/// <summary>The mushrooms that the player has gathered.</summary>
public sealed class ZUserMushroomLabel : ZComponentBase
{
    protected override void OnStart()
    {
        if (Object.Get<Label>() is not { } label)
            return;
        GetEventComp().Listen<SyncMushroomCount>(_ => Show());
        Show();

        void Show() => label.Text = ZGameRuntime.UserData.mushroomData.mushroomCount.ToString();
    }
}

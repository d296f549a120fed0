/*
 * Writes the name into the label on the same object at each name event; without a label it does
 * not listen.
 */
namespace Orvane;

/// <summary>The player's name.</summary>
public sealed class ZUserNameLabel : ZComponentBase
{
    protected override void OnStart()
    {
        if (Object.Get<Label>() is { } label)
            GetEventComp().Listen<UserDataProps.Name>(e => label.Text = e.name);
    }
}

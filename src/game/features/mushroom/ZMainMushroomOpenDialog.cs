namespace Orvane;

/// <summary>Announces the mushroom days. Their button appears when it has gone.</summary>
public sealed class ZMainMushroomOpenDialog : ZGameDialogBase
{
    protected override void OnStart() => DisappearEvent += () => ZEventManager.Instance.Send<MushroomOpenDialogClose>();
}

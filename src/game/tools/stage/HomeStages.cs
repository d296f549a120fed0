namespace Orvane;

internal sealed class ClearingStage : IStageFiller
{
    public string Template => "Orvane";

    public void Prepare() => ZGameRuntime.UserData = SampleRecord.Advanced();
}

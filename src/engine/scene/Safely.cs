namespace Orvane.Engine;

/// <summary>Calls game code: an exception is logged and ends that call alone.</summary>
internal static class Safely
{
    public static void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }

    public static void Call<T>(Action<T>? action, T value)
    {
        try
        {
            action?.Invoke(value);
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }
}

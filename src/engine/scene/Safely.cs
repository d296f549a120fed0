namespace Orvane.Engine;

/// <summary>Calls game code: an exception is logged and ends that call alone, also where several listen.</summary>
internal static class Safely
{
    public static void Call(Action? action)
    {
        foreach (var each in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                each();
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }

    public static void Call<T>(Action<T>? action, T value)
    {
        foreach (var each in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                each(value);
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }
}

/*
 * Carries single values of the player's record to listeners, one event class per value. Each class
 * pairs a public field with a Create overload that gets the event from the parameterless Create
 * inherited from ZGameEventBase and fills the field before returning it. The overloads only fill
 * the event; sending it is left to the caller. Values are passed on as given, without range or
 * null checks.
 */
namespace UserDataProps;

/// <summary>The player's id.</summary>
public sealed class Id : ZGameEventBase<Id>
{
    /// <summary>
    /// Null on a fresh event until Create(string) fills it, although the type says non-null.
    /// </summary>
    public string id = null!;

    public static Id Create(string id)
    {
        var e = Create();
        e.id = id;
        return e;
    }
}

/// <summary>The player's name.</summary>
public sealed class Name : ZGameEventBase<Name>
{
    public string name = null!;

    public static Name Create(string name)
    {
        var e = Create();
        e.name = name;
        return e;
    }
}

/// <summary>The address of the player's picture.</summary>
public sealed class AvatarUrl : ZGameEventBase<AvatarUrl>
{
    public string url = null!;

    public static AvatarUrl Create(string url)
    {
        var e = Create();
        e.url = url;
        return e;
    }
}

/// <summary>The player's coins.</summary>
public sealed class Coin : ZGameEventBase<Coin>
{
    public long count;

    public static Coin Create(long count)
    {
        var e = Create();
        e.count = count;
        return e;
    }
}

/// <summary>The player's gems.</summary>
public sealed class Gem : ZGameEventBase<Gem>
{
    public long count;

    public static Gem Create(long count)
    {
        var e = Create();
        e.count = count;
        return e;
    }
}

/// <summary>The player's current level.</summary>
public sealed class Level : ZGameEventBase<Level>
{
    public int level;

    public static Level Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>The player's energy.</summary>
public sealed class Energy : ZGameEventBase<Energy>
{
    /// <summary>
    /// A long, while EnergyMaxValue.max is an int: comparing the two widens the maximum, but
    /// casting this count to int can lose high bits.
    /// </summary>
    public long currentCount;

    public static Energy Create(long currentCount)
    {
        var e = Create();
        e.currentCount = currentCount;
        return e;
    }
}

/// <summary>The player's owl coins.</summary>
public sealed class OwlCoin : ZGameEventBase<OwlCoin>
{
    /// <summary>
    /// Narrower than the long counts of Coin and Gem: nothing above 2147483647 fits.
    /// </summary>
    public int count;

    public static OwlCoin Create(int count)
    {
        var e = Create();
        e.count = count;
        return e;
    }
}

/// <summary>How much energy recovers by itself.</summary>
public sealed class EnergyMaxValue : ZGameEventBase<EnergyMaxValue>
{
    public int max;

    public static EnergyMaxValue Create(int max)
    {
        var e = Create();
        e.max = max;
        return e;
    }
}

/// <summary>False while the player's record can't be written to the disk.</summary>
public sealed class Saved : ZGameEventBase<Saved>
{
    /// <summary>
    /// False is also the default of a bool, so a fresh event whose field was never set reads as a
    /// failing save.
    /// </summary>
    public bool works;

    public static Saved Create(bool works)
    {
        var e = Create();
        e.works = works;
        return e;
    }
}

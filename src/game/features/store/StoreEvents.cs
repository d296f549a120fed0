namespace GameEvents;

/// <summary>The player wants to buy something of the store.</summary>
public sealed class BuyProduct : ZGameEventBase<BuyProduct>
{
    public ZTableIapStore.Entry entry = null!;

    public static BuyProduct Create(ZTableIapStore.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}

/// <summary>The player wants earlier purchases back.</summary>
public sealed class IapRestore : ZGameEventBase<IapRestore>;

/// <summary>The purchase service may start; follows <see cref="LoadingFinish"/>.</summary>
public sealed class IapInit : ZGameEventBase<IapInit>;

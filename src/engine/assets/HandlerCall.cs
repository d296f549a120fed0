using System.Globalization;

namespace Orvane.Engine;

/// <summary>A call written in content, such as "OnButton(1)": it goes to the nearest component with that public operation,
/// from the owner's object upward.</summary>
internal sealed record HandlerCall(Component Owner, string Operation, int? Number)
{
    /// <summary>Throws a <see cref="FormatException"/> that tells what is wrong.</summary>
    public static HandlerCall Read(Component owner, string text)
    {
        text = text.Trim();
        var open = text.IndexOf('(');
        if (open < 0)
            return new HandlerCall(owner, text, null);
        var argument = text.EndsWith(')') ? text[(open + 1)..^1].Trim() : "?";
        if (argument.Length == 0)
            return new HandlerCall(owner, text[..open], null);
        if (int.TryParse(argument, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return new HandlerCall(owner, text[..open], number);
        throw new FormatException($"\"{text}\" is no call like OnClose or OnButton(1)");
    }

    public void Invoke()
    {
        for (var at = Owner.Node; at is not null; at = at.Parent)
        {
            if (Operations.Call(at.Object, Operation, Number))
                return;
        }
        Log.Error($"nothing above \"{Owner.Object.Name}\" has the operation {this}");
    }

    public bool IsAnswered
    {
        get
        {
            for (var at = Owner.Node; at is not null; at = at.Parent)
                if (Operations.Has(at.Object, Operation, Number is not null))
                    return true;
            return false;
        }
    }

    public override string ToString() => Number is { } n ? $"{Operation}({n})" : Operation;
}

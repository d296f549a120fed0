namespace Orvane;

/// <summary>What the table manager needs of every table.</summary>
public interface ZTableInterface
{
    /// <summary>Replaces all rows by those of the JSON text. A text with a fault changes nothing and throws.</summary>
    void LoadTable(string content);
}

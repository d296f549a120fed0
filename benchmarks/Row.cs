using System.Globalization;

namespace Orvane.Benchmarks;

/// <summary>A figure that we promise, and what was measured.</summary>
/// <param name="AtLeast">More is better; else less.</param>
internal sealed record Row(string What, double Measured, double Promised, string Unit, bool AtLeast = false)
{
    public bool Kept => AtLeast ? Measured >= Promised : Measured <= Promised;
    public string Limit => AtLeast ? "≥" : "≤";
    public string Show(double value) => value.ToString(value < 100 ? "0.##" : "#,0", CultureInfo.InvariantCulture) + " " + Unit;
}

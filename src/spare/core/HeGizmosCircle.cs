namespace Orvane;

/// <summary>Draws one or two circles around its object in development runs.</summary>
public sealed class HeGizmosCircle : Component
{
    /// <summary>0 draws one circle, anything else the two of <see cref="m_inR"/> and <see cref="m_outR"/>.</summary>
    [Authored] public int type { get; set; }
    [Authored] public float m_Radius { get; set; } = 1;
    [Authored] public float m_inR { get; set; }
    [Authored] public float m_outR { get; set; }

    /// <summary>Radians from one corner to the next.</summary>
    [Authored] public float m_Theta { get; set; } = 0.1f;
    [Authored] public Color m_Color { get; set; } = new(0, 1, 0);

    protected override void OnFrame()
    {
        if (!Host.Current.Development)
            return;
        m_Theta = Math.Max(m_Theta, 0.0001f);
        var color = Input.Selected == Object ? new Color(1, 0, 0) : m_Color;
        if (type == 0)
        {
            Draw(m_Radius, color);
            return;
        }
        Draw(m_inR, color);
        Draw(m_outR, color);
    }

    private void Draw(float radius, Color color)
    {
        var first = Corner(radius, 0);
        var last = first;
        for (var angle = m_Theta; angle < MathF.Tau; angle += m_Theta)
        {
            var next = Corner(radius, angle);
            Host.Current.Line(last, next, color);
            last = next;
        }
        Host.Current.Line(last, first, color);
    }

    private Vector2 Corner(float radius, float angle)
    {
        var place = Node.ToWorld(new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 0));
        return new Vector2(place.X, place.Y);
    }
}

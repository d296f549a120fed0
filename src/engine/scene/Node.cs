using System.Numerics;

namespace Orvane.Engine;

public class Node
{
    public SceneObject Object => throw new NotImplementedException();
    public Node? Parent => throw new NotImplementedException();
    public IReadOnlyList<Node> Children => throw new NotImplementedException();
    public int Index { get; set; }
    public void SetParent(Node? parent, bool keepWorld = false) => throw new NotImplementedException();
    public Node? Find(string path) => throw new NotImplementedException();
    public Vector3 LocalPosition { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 LocalScale { get; set; }
    public Vector3 Scale => throw new NotImplementedException();
    public float LocalAngle { get; set; }
    public float Angle { get; set; }
    public Vector2 Right { get; set; }
    public Vector3 ToWorld(Vector3 local) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 world) => throw new NotImplementedException();

    /// <summary>From the node's own space into the world; kept until something above it moves.</summary>
    internal ref readonly Matrix3x2 Matrix => throw new NotImplementedException();
}

/*
 * Declares a component-style lookup and a copy call; both throw NotImplementedException.
 */
namespace Orvane.Engine;

public sealed class Template
{
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public SceneObject Copy(SceneObject? parent = null) => throw new NotImplementedException();
}

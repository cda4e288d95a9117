namespace Quellmarch.Engine.Content;

/// <summary>
/// This component needs a component of that type on the same object. The content check finds objects that lack it. The type may
/// be a base class or an interface.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

namespace Quellmarch.Engine.Content;

/// <summary>
/// This component counts on another of that type on its object. The content check finds objects that lack it; the type may
/// be a base class or an interface.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

namespace Quellmarch.Engine.Content;

/// <summary>
/// The template in this field, or each template in a list, has a component of that
/// type. The content check finds those that lack it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

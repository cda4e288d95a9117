namespace Quellmarch.Engine.Content;

/// <summary>
/// A text field, or a list of texts, that names something: "clip", "sprite", "sound", "text". The content check asks
/// whether it exists, see <see cref="ContentNames"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NameOfAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}

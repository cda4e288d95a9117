using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>
/// What a component does happens at the events of a clip, which stands in one of its fields marked <see cref="NameOfAttribute"/>. One event is
/// one deed: the content check counts them.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ClipEventsAttribute(string field, int count = 1) : Attribute
{
    public string Field { get; } = field;

    public int Count { get; } = count;
}

using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>
/// A component acts at the events of a clip. The clip is named in a field that also has a <see cref="NameOfAttribute"/>. Each event
/// triggers one action, so the content check counts the events.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ClipEventsAttribute(string field, int count = 1) : Attribute
{
    public string Field { get; } = field;

    public int Count { get; } = count;
}

using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>
/// The component waits for the end of the clip named by this field, which also has a <see cref="NameOfAttribute"/>. The content check
/// finds clips that never end.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EndAwaitedAttribute : Attribute;

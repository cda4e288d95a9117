using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>
/// The component goes on when the clip is over that this field names, which is also marked <see cref="NameOfAttribute"/>. The content check finds
/// clips that never are.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EndAwaitedAttribute : Attribute;

namespace Quellmarch.Engine.Content;

/// <summary>A component of this class whose fields can't all be read is switched off: with what is left it would do harm.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OffWhenDamagedAttribute : Attribute;

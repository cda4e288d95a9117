namespace Quellmarch.Engine.Content;

/// <summary>Switches a component of this class off if some of its fields can't be read, because it would do harm without them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OffWhenDamagedAttribute : Attribute;

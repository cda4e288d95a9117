namespace Quellmarch.Toolbox;

/// <summary>Marks a field of a trigger that must be set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TriggerRequiredParameterAttribute : Attribute;

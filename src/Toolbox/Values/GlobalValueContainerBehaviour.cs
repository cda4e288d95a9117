namespace Quellmarch.Toolbox;

/// <summary>Contains the values that a whole stage shares.</summary>
public sealed class GlobalValueContainerBehaviour : ValueContainerBehaviour;

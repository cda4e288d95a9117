namespace Quellmarch.Effects;

/// <summary>Excludes this object's sprite when the sprites of a unit are teleported separately.</summary>
public sealed class TeleportEffectIgnore : Component;

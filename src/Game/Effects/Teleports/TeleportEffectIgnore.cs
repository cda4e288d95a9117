using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>The sprite of this object isn't beamed where a unit's sprites are beamed one by one.</summary>
public class TeleportEffectIgnore : Component;

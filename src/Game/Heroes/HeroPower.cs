using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Heroes;

/// <summary>What buttons and keys see of a hero's power.</summary>
public interface HeroPower : IEngineObject
{
    bool IsBeingUsed { get; }
    bool IsCharged { get; }
    bool CanInvoke();

    /// <summary>0 to 1. It falls while the power is in use.</summary>
    float CurrentCharge { get; }

    /// <summary>False when nothing came of it.</summary>
    bool InvokeSpecial(Vector2 position);

    /// <summary>A second press ends it and throws away what is left of the charge.</summary>
    bool IsToggableAndUnloads { get; }

    bool IsActivating { get; }
}

namespace Quellmarch.Heroes;

/// <summary>The part of a hero's power that buttons and keys use.</summary>
public interface HeroPower : IEngineObject
{
    bool IsBeingUsed { get; }
    bool IsCharged { get; }
    bool CanInvoke();

    /// <summary>The key of a text that says why the charged power can't be used now, or would find no target. Otherwise empty.</summary>
    string Obstacle { get; }

    /// <summary>From 0 to 1. It goes down while the power is in use.</summary>
    float CurrentCharge { get; }

    /// <summary>False if the power had no effect.</summary>
    bool InvokeSpecial(Vector2 position);

    /// <summary>True if a second press ends the power and discards the remaining charge.</summary>
    bool IsToggableAndUnloads { get; }

    bool IsActivating { get; }
}

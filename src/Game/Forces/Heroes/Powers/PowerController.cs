namespace Quellmarch.Heroes;

/// <summary>One of the player's own powers: where it can be cast, and how often.</summary>
public interface PowerController
{
    bool CanBeCastOnFog { get; }
    bool CanBeCastOnNonWalkableTerrain { get; }
    bool CanBeCastOnBlockedRegions { get; }

    /// <summary>If true, the player has to select the power again after each use.</summary>
    bool UnselectOnInvoke { get; }

    bool CanInvoke(Vector2 position);

    /// <summary>Casts the power there, and returns the object that carries it out.</summary>
    SceneObject? InvokeSpecial(Vector2 position);

    /// <summary>As many as allowed are already on the battlefield.</summary>
    bool IsAtLimit { get; }

    bool IsReady();
    void Update(float dt);

    /// <summary>Full when the power can be cast again.</summary>
    Accumulator Cooldown { get; }
}

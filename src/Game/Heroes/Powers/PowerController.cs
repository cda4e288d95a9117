using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>One of the player's own powers: where and how often it may be cast.</summary>
public interface PowerController
{
    bool CanBeCastOnNonWalkableTerrain { get; }
    bool CanBeCastOnBlockedRegions { get; }

    /// <summary>After a cast the player has to choose it again.</summary>
    bool UnselectOnInvoke { get; }

    bool CanInvoke(Vector2 position);

    /// <summary>Casts it there and gives what does the work.</summary>
    SceneObject? InvokeSpecial(Vector2 position);

    bool IsReady();
    void Update(float dt);

    /// <summary>Full when it can be cast again.</summary>
    Accumulator Cooldown { get; }
}

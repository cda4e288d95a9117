using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation.Layers;

namespace Quellmarch.Presentation.Effects;

/// <summary>One sprite that lives for some seconds and is then used again.</summary>
public class ParticleScript : Component
{
    [NotAuthored] public SpriteAnimator? animator;
    [NotAuthored] public Sprite? sprite;
    [NotAuthored] public LayerBehaviour? layerScript;

    /// <summary>Seconds left.</summary>
    public virtual float TimeToLive
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>Ends it in the next frame.</summary>
    public void Stop() => throw new NotImplementedException();

    /// <summary>Lives at least as long as the clip.</summary>
    public void PlayAnimation(string animationName, bool randomStartTime) => throw new NotImplementedException();

    public void PlayAnimation(Clip clip) => throw new NotImplementedException();

    /// <summary>A point on the ground and the height above it.</summary>
    public void SetPosition3d(Vector3 position3d) => throw new NotImplementedException();
}

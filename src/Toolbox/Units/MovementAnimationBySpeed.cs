using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Toolbox;

/// <summary>Shows a running clip for fast movement and a walking clip for slow movement.</summary>
public sealed class MovementAnimationBySpeed : Component
{
    [NameOf("clip")] public string[] movementClipNames = [];

    /// <summary>The minimum speed for each clip, the fastest first.</summary>
    public float[] minSpeeds = [];

    private Movement? movement;
    private MovementMultipleAnimationDelegate? movementAnimation;
    private int currentClip = -1;

    protected override void OnCreate()
    {
        movement = Get<Movement>();
        movementAnimation = Get<MovementMultipleAnimationDelegate>();
    }

    protected override void OnLateFrame()
    {
        if (!Exists(movement) || movementAnimation == null) return;
        var speed = movement.GetSpeed();
        for (var i = 0; i < minSpeeds.Length; i++)
        {
            if (minSpeeds[i] > speed) continue;
            if (i == currentClip) return;
            currentClip = i;
            movementAnimation.Configure(movementClipNames[i], movementClipNames[i], movementClipNames[i]);
            return;
        }
    }
}

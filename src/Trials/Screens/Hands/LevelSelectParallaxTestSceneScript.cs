using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Moves an object with the finger, but faster or slower, like a near or distant layer of the map.</summary>
internal sealed class LevelSelectParallaxTestSceneScript : TouchBehaviour
{
    public float dragSpeed = 1;
    public Transform objectToMove = null!;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void MovedTouch(KelvTouch touch) => objectToMove.Position += new Vector3(touch.deltaPosition * dragSpeed, 0);

    public override void EndTouch(KelvTouch touch) { }

    public override bool SwallowTouches() => false;
}

using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Moves something with the finger, faster or slower than that: a layer of the map near to the eye, or far away.</summary>
internal sealed class LevelSelectParallaxTestSceneScript : TouchBehaviour
{
    public float dragSpeed = 1;
    public Transform objectToMove = null!;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void MovedTouch(KelvTouch touch) => objectToMove.Position += new Vector3(touch.deltaPosition * dragSpeed, 0);

    public override void EndTouch(KelvTouch touch) { }

    public override bool SwallowTouches() => false;
}

using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

// What its hands do to the ground.
public sealed partial class FellwrightBossControllerImplementation
{
    public Template stompAttackTemplate = null!;

    private readonly Damage stompDamage = new();

    /// <summary>From the strongest to the weakest.</summary>
    private readonly float[] stompDamageFactors = new float[3];

    /// <summary>How many places in a row are hit so hard, from the strongest to the weakest.</summary>
    private readonly int[] stompDamageSecuences = new int[3];

    private FellwrightBossStompSecuence leftHandSecuencesParent = null!, rightHandSecuencesParent = null!; // from its first place on

    public void LeftHandStompAttack() => StompAttackSecuence(GetStompAttackSecuence(leftHandSecuencesParent));

    public void RightHandStompAttack() => StompAttackSecuence(GetStompAttackSecuence(rightHandSecuencesParent));

    public List<Vector2> GetStompAttackSecuence(FellwrightBossStompSecuence parent) => parent.GetSecuencePositions();

    /// <summary>The ground bursts at one place after the other, ever weaker.</summary>
    public void StompAttackSecuence(List<Vector2> positions) { }

    public Vector3 GetRandomStompPosition() => locationConfiguration.stompConfiguration.stompAreas.DFRandomItem().ToVector3();

    /// <summary>The ground bursts here and there.</summary>
    public void CreateRandomStompAttacks() => throw new NotImplementedException();
}

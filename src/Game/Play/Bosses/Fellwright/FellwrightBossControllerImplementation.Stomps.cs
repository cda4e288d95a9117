using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Bosses;

// The effects of its hands on the ground.
public sealed partial class FellwrightBossControllerImplementation
{
    private static readonly Interval nextStomp = new(0.05f, 0.15f), firstRandomStomp = new(0, 0.1f);

    /// <summary>How far apart two warnings along a hand's path can be. With more, the ground would also burst beside them.</summary>
    private const float DistanceBetweenWarnings = 90;

    public Template stompAttackTemplate = null!;
    public Template? stompWarningTemplate;

    private readonly Damage stompDamage = new();

    /// <summary>From strongest to weakest.</summary>
    private readonly float[] stompDamageFactors = new float[3];

    /// <summary>How many places in a row are hit at each strength, from strongest to weakest.</summary>
    private readonly int[] stompDamageSecuences = new int[3];

    private FellwrightBossStompSecuence leftHandSecuencesParent = null!, rightHandSecuencesParent = null!; // set at its first place

    private readonly List<ProjectileWarningDecal> stompWarnings = [];

    /// <summary>The places that the raised hand will hit.</summary>
    private List<Vector2>? announcedStomps;

    public void LeftHandStompAttack() => Beat(leftHandSecuencesParent);

    public void RightHandStompAttack() => Beat(rightHandSecuencesParent);

    /// <summary>While a hand is raised, the ground shows where it will burst.</summary>
    public void AnnounceStomps(bool isLeft)
    {
        EndStompAnnouncement();
        announcedStomps = GetStompAttackSecuence(isLeft ? leftHandSecuencesParent : rightHandSecuencesParent);
        for (var (i, last) = (0, 0); i < announcedStomps.Count; i++)
        {
            if (i > 0 && i + 1 < announcedStomps.Count && Utils.IsInRange(announcedStomps[last], announcedStomps[i + 1], DistanceBetweenWarnings)) continue;
            last = i;
            var sign = stompWarningTemplate == null ? null : PoolManager.Spawn(stompWarningTemplate);
            if (sign == null) return;
            var warning = sign.Get<ProjectileWarningDecal>()!;
            warning.ShowWarning(announcedStomps[i].X, announcedStomps[i].Y);
            stompWarnings.Add(warning);
        }
    }

    public void EndStompAnnouncement()
    {
        foreach (var warning in stompWarnings) warning.HideWarning();
        stompWarnings.Clear();
        announcedStomps = null;
    }

    public List<Vector2> GetStompAttackSecuence(FellwrightBossStompSecuence parent) => parent.GetSecuencePositions();

    /// <summary>The ground bursts at one place after the other, weaker and weaker.</summary>
    public void StompAttackSecuence(List<Vector2> positions)
    {
        var (level, left, delay) = (0, stompDamageSecuences[0], 0f);
        foreach (var position in positions)
        {
            Stomp(position.ToVector3(), delay, FellwrightBossDecal.damageDecalTypes.GetItemOrLast(level));
            PlayStompSounds();
            // A count of 0 or less never runs out.
            if (--left == 0) left = stompDamageSecuences.GetItemOrLast(++level);
            delay += nextStomp.Random();
        }
    }

    public Vector3 GetRandomStompPosition() => locationConfiguration.stompConfiguration.stompAreas.DFRandomItem().ToVector3();

    /// <summary>For stories: the ground bursts at random places, without a hand and without a sound.</summary>
    public void CreateRandomStompAttacks()
    {
        var delay = firstRandomStomp.Random();
        for (var i = 0; i < GetAttackingConfiguration().stompExplosionsPerAttack; i++)
        {
            Stomp(GetRandomStompPosition(), delay, FellwrightBossDecalDamage.Medium);
            delay += nextStomp.Random();
        }
    }

    private void Beat(FellwrightBossStompSecuence hand)
    {
        var places = announcedStomps ?? GetStompAttackSecuence(hand);
        EndStompAnnouncement();
        StompAttackSecuence(places);
    }

    private void Stomp(Vector3 place, float delay, FellwrightBossDecalDamage level)
    {
        var stomp = PoolManager.Spawn(stompAttackTemplate);
        if (stomp == null) return;
        var attack = stomp.Get<FellwrightBossStompAttack>()!;
        attack.Configure(stompDamage, Targetable.EnemyPlayers, stompDamageFactors);
        attack.Attack(place, delay, level);
    }
}

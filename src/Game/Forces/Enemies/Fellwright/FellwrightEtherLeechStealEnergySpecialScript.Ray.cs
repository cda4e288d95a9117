using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

// The visible part: the beam, and the energy that flies along it.
public sealed partial class FellwrightEtherLeechStealEnergySpecialScript
{
    private const float RayFadeTime = 0.35f;

    /// <summary>The width of the stream of crystals along the beam.</summary>
    private const float CrystalSpread = 10;

    /// <summary>Chosen at random for each crystal.</summary>
    public readonly Interval spawnCrystalDelayInterval = new(0.1f, 0.3f);

    /// <summary>How long a crystal flies.</summary>
    public float crystalAnimationTime = 1;

    /// <summary>Where the crystals end, relative to the leech, for a target on its left. The z value is a height.</summary>
    public Vector3 crystalsDestinationOffset;
    [NameOf("sprite")] public List<string> crystalSpriteNames = [];

    /// <summary>A child that is switched off.</summary>
    public RayTrackerBehaviour? rayTracker;

    private readonly Accumulator spawnCrystalDelay = new();
    private readonly List<ParticleScript> crystals = [];
    private float flightTime; // time until the last crystal has landed
    private int fading;

    private bool HasFlyingCrystals => flightTime > 0;

    private bool IsTargetLeft => target != null && target.GetPosition().X < Transform.Position.X;

    private Vector3 RayOrigin
    {
        get
        {
            var sparkles = target!.Get<EnergyCollectorFeedbackScript>();
            var place = target.GetPosition();
            return new Vector3(sparkles != null && sparkles.offsets.Count > 0 ? place + sparkles.offsets[0] : place, 0);
        }
    }

    private Vector3 RayEnd
    {
        get
        {
            var offset = crystalsDestinationOffset;
            return Transform.Position with { Z = 0 } + new Vector3(IsTargetLeft ? offset.X : -offset.X, offset.Y + offset.Z, 0);
        }
    }

    private void BeginCrystals()
    {
        flightTime = 0;
        spawnCrystalDelay.total = spawnCrystalDelayInterval.Random();
        spawnCrystalDelay.Deplete();
    }

    private void FlyCrystals() => flightTime -= Time.Delta;

    private void SendCrystals()
    {
        spawnCrystalDelay.Increase(Time.Delta);
        if (!spawnCrystalDelay.IsFull() || crystalSpriteNames.Count == 0) return;
        spawnCrystalDelay.total = spawnCrystalDelayInterval.Random();
        spawnCrystalDelay.Reset();
        var crystal = ParticleSystem.Instance.Spawn();
        if (crystal == null) return;
        flightTime = crystalAnimationTime;
        var (from, to) = (RayOrigin, RayEnd);
        var way = (to - from).ToVector2();
        var side = way == Vector2.Zero ? Vector3.Zero
            : (Vector2.Normalize(new Vector2(way.Y, -way.X)) * (Rng.Value - 0.5f) * CrystalSpread).ToVector3();
        crystal.TimeToLive = crystalAnimationTime * 2; // long enough, because the crystal is removed when it lands
        crystal.layerScript!.SetLayer(Layer.LayerName.Bullets);
        crystal.sprite!.SetSprite(SpriteCache.Instance.GetSprite(crystalSpriteNames[Rng.Range(0, crystalSpriteNames.Count)]));
        crystal.Transform.Place(from + side);
        crystal.Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle());
        Tween.Move(crystal.Object, to + side, crystalAnimationTime).OnComplete(Land, crystal);
        Tween.Alpha(crystal.Object, 1, 0.2f * crystalAnimationTime).From(0);
        Tween.Alpha(crystal.Object, 0, 0.1f * crystalAnimationTime).Delay(0.9f * crystalAnimationTime);
        crystals.Add(crystal);
    }

    private void Land(ParticleScript crystal)
    {
        crystals.Remove(crystal);
        crystal.Stop();
    }

    private void StopCrystals()
    {
        foreach (var crystal in crystals) crystal.Stop();
        crystals.Clear();
        flightTime = 0;
    }

    private void ShowRay()
    {
        sound.Play(Transform);
        loopSound.Play(Transform);
        if (rayTracker == null) return;
        rayTracker.owner = Object;
        rayTracker.parent = Object;
        rayTracker.parentOffset = RayEnd - Transform.Position with { Z = 0 };
        rayTracker.target = RayOrigin;
        Work.Cancel(fading);
        rayTracker.Object.SetActive(true);
        fading = Tween.Alpha(rayTracker.Object, 1, RayFadeTime).From(0);
    }

    private void HideRay()
    {
        loopSound.Stop();
        if (rayTracker == null || !rayTracker.Object.ActiveSelf) return;
        Work.Cancel(fading);
        fading = Tween.Alpha(rayTracker.Object, 0, RayFadeTime).OnComplete(RemoveRay);
    }

    private void RemoveRay()
    {
        StopCrystals();
        loopSound.Stop();
        Work.Cancel(fading);
        if (rayTracker != null) rayTracker.Object.SetActive(false);
    }
}

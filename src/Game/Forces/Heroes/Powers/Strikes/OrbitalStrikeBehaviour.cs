using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>A single beam from orbit, called by a hero. It aims, burns everyone in its circle once, and leaves the ground scorched.</summary>
public sealed class OrbitalStrikeBehaviour : Component
{
    private const int Blast = 31, BlastEnd = 41, RayEnd = 49, FadeBegin = 80, FadeFrames = 40, End = 121; // frames, 30 a second

    public Template decalTemplate = null!;
    public Template effectTemplate = null!;
    public Template rayTemplate = null!;
    public Template crosshairTemplate = null!;

    /// <summary>The player whose units are hit.</summary>
    [NameOf("player")] public string targetTeam = "";

    /// <summary>In seconds. It has to be set before the first frame.</summary>
    public float startDelay;

    public Damage damage = new();

    private readonly List<TargetableBehaviour> candidates = [];
    private World? world;
    private SceneObject? decal, effect, ray, crosshair;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        Work.Call(Object, 0, () => crosshair = Create(crosshairTemplate));
        At(0, () => ray = Create(rayTemplate));
        At(Blast, () =>
        {
            Remove(crosshair);
            effect = Create(effectTemplate);
            Strike();
            decal = Create(decalTemplate);
        });
        At(BlastEnd, () => Remove(effect));
        At(RayEnd, () => Remove(ray));
        At(FadeBegin, () => Tween.Alpha(decal!, 0, FadeFrames * Utils.FRAMES_TO_SECONDS).OnComplete(() => Remove(decal)));
        At(End, Object.Destroy);
    }

    /// <summary>If it is removed early, all of its parts are removed too.</summary>
    protected override void OnDestroy()
    {
        foreach (var part in (SceneObject?[])[crosshair, ray, effect, decal]) Remove(part);
    }

    private void At(int frame, Action step) => Work.Call(Object, frame * Utils.FRAMES_TO_SECONDS + startDelay, step);

    private SceneObject Create(Template template)
    {
        var part = template.Instantiate();
        part.Transform.SetParent(Transform.Parent);
        part.Transform.Place(Transform.Position);
        return part;
    }

    private static void Remove(SceneObject? part)
    {
        if (part != null) part.Destroy();
    }

    private void Strike()
    {
        if (world == null) return;
        var centre = Transform.Position.ToVector2();
        candidates.Clear();
        Utils.CollectTargetsInArea(Players.GetPlayerFlags(Players.GetPlayerNumber(targetTeam)), new TargetsFilter
        {
            areaCenter = centre,
            range = damage.areaDamageRange,
            targets = candidates,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.All,
        });
        foreach (var target in candidates)
            if (target.health != null && target.health.IsAlive() && Utils.IsInRange(centre, target.Transform.Position.ToVector2(), damage.areaDamageRange))
                target.health.doDamage(new DamageData(Object, damage.GetRandomDamage(), damage.damageType, damage.rangeType,
                    damage.armorPenetration));
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// The effects around the boss's figure while it moves. Events in its animations trigger them: "Explosion 2" makes an explosion at the
/// second place after the first.
/// </summary>
public sealed class FellwrightBossModelHelper : Component
{
    public ExoSkeletonAnimator figure = null!;

    // The children are the places. Their rotation and size are used too.
    public SceneObject explosionReferencesParent = null!;
    public SceneObject rayReferencesParent = null!;
    public SceneObject smokeReferencesParent = null!;

    public Template rayTemplate = null!;
    public Template smokeTemplate = null!;
    public Template explosionTemplate = null!;
    public Template dropsCreator = null!;

    /// <summary>The part that covers him while he hides, and its picture for each of his places.</summary>
    [NameOf("sprite")] public string hiddenMaskSprite = "";
    [NameOf("sprite")] public string[] hiddenMaskSpritesByLocation = [];

    /// <summary>The same for his wounds.</summary>
    [NameOf("sprite")] public string woundsSprite = "";
    [NameOf("sprite")] public string[] woundsSpritesByLocation = [];

    private readonly List<SceneObject> rays = [], smokes = [];
    private readonly Dictionary<string, Action<int>> calls = [];

    public void ExplosionTin(int index) => Explode(index, UnitSize.Tiny);

    public void Explosion(int index) => Explode(index, UnitSize.Small);

    public void ExplosionMed(int index) => Explode(index, UnitSize.Medium);

    public void ExplosionBig(int index) => Explode(index, UnitSize.Big);

    public void Ray(int index) => Put(rayTemplate, rayReferencesParent, index, turned: true, rays);

    public void Smoke(int index) => Put(smokeTemplate, smokeReferencesParent, index, turned: false, smokes);

    public void TurnOffRays() => TakeAway(rays);

    public void TurnOffSmokes() => TakeAway(smokes);

    /// <summary>Flashes white. When the player can see again, it is raining and all of his swarm is dead.</summary>
    public void DoEndFlash()
    {
        var flash = Get<FellwrightBossBlastCameraFlash>();
        if (flash != null) flash.Flash();
        DoRain();
        GenericLogic.KillAllLeftoverEnemies();
    }

    public void DoRain()
    {
        var rain = PoolManager.Spawn(dropsCreator);
        if (rain != null) rain.Transform.Place(Transform.Position with { Z = 0 });
    }

    public void SetLocation(int location)
    {
        Wear(hiddenMaskSprite, hiddenMaskSpritesByLocation, location);
        Wear(woundsSprite, woundsSpritesByLocation, location);
    }

    protected override void OnCreate()
    {
        foreach (var call in (ReadOnlySpan<Action<int>>)[ExplosionTin, Explosion, ExplosionMed, ExplosionBig, Ray, Smoke]) calls.Add(call.Method.Name, call);
        foreach (var call in (ReadOnlySpan<Action>)[TurnOffRays, TurnOffSmokes, DoEndFlash, DoRain]) calls.Add(call.Method.Name, _ => call());
        figure.animationEvent.Add(Call);
    }

    protected override void OnDisable()
    {
        TurnOffRays();
        TurnOffSmokes();
    }

    protected override void OnDestroy() => figure.animationEvent.Remove(Call);

    private void Call(string text)
    {
        var gap = text.IndexOf(' ');
        var name = gap < 0 ? text : text[..gap];
        if (calls.TryGetValue(name, out var call)) call(gap < 0 ? 0 : int.Parse(text.AsSpan(gap + 1)));
    }

    private void Explode(int index, UnitSize size)
    {
        if (Put(explosionTemplate, explosionReferencesParent, index, turned: true, null) is { Exists: true } explosion)
            explosion.Get<StructureExplosionScript>()!.Explode(size);
    }

    /// <summary>An index beyond the last place uses the last one. If there are no places, nothing appears.</summary>
    private static SceneObject? Put(Template template, SceneObject places, int index, bool turned, List<SceneObject>? list)
    {
        if (places.Transform.ChildCount == 0) return null;
        var place = places.Transform.Child(Math.Min(index, places.Transform.ChildCount - 1));
        var made = PoolManager.Spawn(template);
        if (made == null) return null;
        made.Transform.Place(place.Position);
        made.Transform.LocalScale = place.LocalScale;
        if (turned) made.Transform.LocalAngle = place.LocalAngle;
        list?.Add(made);
        return made;
    }

    private static void TakeAway(List<SceneObject> list)
    {
        foreach (var one in list) PoolManager.ReturnToPoolOrDestroy(one);
        list.Clear();
    }

    private void Wear(string part, string[] byLocation, int location)
    {
        if ((uint)location >= (uint)byLocation.Length) return;
        var worn = figure.data.asset!.Parts.Find(p => p.name == byLocation[location]);
        if (worn == null) return;
        worn = worn.Clone();
        worn.name = part;
        figure.data.ReplacePart(worn);
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>A click creates the effect that was last selected. The board shows the number of particles and its limit.</summary>
internal sealed class EffectTrials : Component
{
    private const float AreaSeconds = 6;
    private const float ShowSeconds = 3;
    private const float WarningSeconds = 1.5f;
    private static readonly Vector2 buttonSize = new(150, 38);

    public Camera camera = null!;
    public Template bomb = null!;
    public Template barrage = null!;
    public Template rubble = null!;
    public Template firePool = null!;
    public Template poison = null!;
    public Template slow = null!;
    public Template warning = null!;
    public Template visitor = null!;
    public Template beamIn = null!;
    public Template beamOut = null!;

    /// <summary>The pieces that the fountain throws.</summary>
    public ExplosionParticleConfiguration debris = new();

    private static readonly CameraFlashConfiguration flash =
        new() { color = new Color(1, 1, 1, 0.8f), fadeInTime = 0.05f, fadeOutTime = 0.5f, fadeOutEase = Easing.QuadOut };

    private readonly List<(string Name, Tone Tone, Action<Vector2> Make)> trials = [];
    private Action<Vector2> chosen = null!;
    private Label counter = null!;
    private bool isFountainOn;

    private static EffectsController Controller => UniqueGameObjects.GetWorld()!.EffectsController!;

    public void Make(string name, Vector2 place) => trials.Find(t => t.Name == name).Make(place);

    public void SwitchFountain() => isFountainOn = !isFountainOn;

    protected override void OnCreate()
    {
        ModifiersPoolSingleton.Init();
        trials.Add(("Bomb", Tone.Gold, place => Drop(place, UnitSize.Medium)));
        trials.Add(("Big bomb", Tone.Gold, place => Drop(place, UnitSize.Huge)));
        trials.Add(("Boss bomb", Tone.Gold, Warn));
        trials.Add(("Barrage", Tone.Gold, place => Show(barrage, place)));
        trials.Add(("Rubble", Tone.Gold, place => Show(rubble, place)));
        trials.Add(("Fire pool", Tone.Red, place => Pour(firePool, place, 60, DamageType.Fire)));
        trials.Add(("Poison", Tone.Green, place => Pour(poison, place, 30, DamageType.Normal)));
        trials.Add(("Slow field", Tone.Blue, Charge));
        trials.Add(("Tap", Tone.Blue, place => Controller.CreateTapFeedback(place)));
        trials.Add(("Beam", Tone.Blue, Beam));
        trials.Add(("Visitor", Tone.Blue, Visit));
        trials.Add(("Select", Tone.Green, place => Controller.CreateHeroSelectionIndicator().Show(Nearest(place))));
        trials.Add(("Flash", Tone.Gold, _ => Controller.GetCameraFlash().Flash(flash)));
        chosen = trials[0].Make;
    }

    protected override void OnStart()
    {
        var canvas = Widgets.Canvas("Canvas");
        var size = new Vector2(buttonSize.X + 32, (trials.Count + 1) * buttonSize.Y + 98);
        var panel = Widgets.Panel(canvas, "A click makes", 0, 0, size.X, size.Y);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(12, -12), size);
        var y = size.Y / 2 - 76;
        foreach (var (name, tone, make) in trials)
        {
            Widgets.Button(panel, name, tone, 0, y, buttonSize.X, buttonSize.Y - 4).Clicked.Add(() => chosen = make);
            y -= buttonSize.Y;
        }
        Widgets.Button(panel, "Fountain", Tone.Gold, 0, y, buttonSize.X, buttonSize.Y - 4).Clicked.Add(SwitchFountain);
        counter = Widgets.Label(panel, "", 17, 0, y - 38, size.X, 26);
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Mouse0) && !Pointers.IsOverInterface()) chosen(camera.ScreenToWorld(Input.Pointer));
        if (!isFountainOn) return;
        while (Controller.CreateExplosionParticle(Transform.Position.ToVector2(), debris) != null) { }
    }

    protected override void OnLateFrame()
    {
        var particles = ParticleSystem.Instance;
        counter.Text = $"{particles.RunningParticles} of {particles.MaxParticlesCount}";
        counter.Color = particles.RunningParticles < particles.MaxParticlesCount ? Color.FromHex(0x9BE88B) : Color.FromHex(0xFFC46B);
    }

    protected override void OnDestroy() => ModifiersPoolSingleton.Destroy();

    private static TargetableBehaviour Nearest(Vector2 place) =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).MinBy(unit => Vector2.Distance(unit.GetTargetPoint(), place))!;

    /// <summary>Beams a unit out and back in.</summary>
    private static void Beam(Vector2 place)
    {
        var picture = Nearest(place).Object.Child("Model")!;
        var (away, back) = (Controller.CreateTeleport(), Controller.CreateTeleport());
        away.EventTeleportEffectSwitch.Add(_ => picture.Get<Sprite>()!.Visible = false);
        back.EventTeleportEffectSwitch.Add(_ => picture.Get<Sprite>()!.Visible = true);
        away.TeleportOut(picture, 0);
        back.TeleportIn(picture, 1.5f, withEffect: true);
    }

    private void Visit(Vector2 place)
    {
        var guest = PoolManager.Spawn(visitor)!;
        guest.Transform.Place(place.ToVector3());
        beamIn.Instantiate().Get<TeleportInScript>()!.TeleportIn(guest, 0);
        Work.Call(guest, ShowSeconds, () =>
        {
            var way = beamOut.Instantiate().Get<TeleportOutScript>()!;
            way.TeleportOut(guest, teleportingToSwap: false);
            way.RaiseAnimationCompleted.Add(_ => PoolManager.ReturnToPoolOrDestroy(guest));
        });
    }

    /// <summary>The warning disappears when the bomb has landed.</summary>
    private void Warn(Vector2 place)
    {
        var sign = PoolManager.Spawn(warning)!.Get<ProjectileWarningDecal>()!;
        sign.ShowWarning(place.X, place.Y);
        Work.Call(this, WarningSeconds, () =>
        {
            Drop(place, UnitSize.Huge);
            Work.Call(sign, bomb.Get<FallingBomb>()!.seconds, sign.HideWarning);
        });
    }

    private void Drop(Vector2 place, UnitSize size) => PoolManager.Spawn(bomb)!.Get<FallingBomb>()!.Drop(place, size);

    private static void Show(Template template, Vector2 place)
    {
        var shown = PoolManager.Spawn(template)!;
        shown.Transform.Place(place.ToVector3());
        Work.Call(shown, ShowSeconds, PoolManager.ReturnToPoolOrDestroy, shown);
    }

    private static void Pour(Template template, Vector2 place, float damage, DamageType type)
    {
        var area = PoolManager.Spawn(template)!.Get<AreaEffectDamage>()!;
        area.Transform.Place(place.ToVector3());
        area.Init(new GenericAreaDamageConfiguration
        {
            duration = AreaSeconds, range = 60, totalDamage = damage, modifierDuration = 1, damageType = type,
            targetPlayers = [Players.PLAYER_1], targetType = TargetType.All, movementSpace = MovementSpaceType.Ground,
        });
    }

    private void Charge(Vector2 place)
    {
        var area = PoolManager.Spawn(slow)!.Get<AreaEffectSlow>()!;
        area.Transform.Place(place.ToVector3());
        (area.Duration, area.areaEffect.Range, area.areaEffect.TargetPlayerFlags) = (AreaSeconds, 60, PlayerFlags.Player1);
        area.Init();
    }
}

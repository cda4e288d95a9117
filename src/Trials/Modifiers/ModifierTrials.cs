/*
 * Builds a panel of buttons, each of which does something to the chosen unit, and keeps a mark and
 * a StatLine on that unit. OnCreate fills the list of trials, and OnStart makes one button for
 * each entry, so the list has to be complete by then. Choose is the one place where the unit
 * changes, and it tells the StatLine too. The trials look up Unit when they are pressed, so the
 * same buttons serve whichever unit is chosen.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Adds any modifier to the unit that was last clicked. A line shows the effect on its numbers.</summary>
internal sealed class ModifierTrials : Component
{
    private const float Seconds = 5;
    private const float Blow = 150;
    private const int Columns = 2;

    private static readonly Vector2 buttonSize = new(118, 38);

    public Camera camera = null!;

    /// <summary>Shown below the unit.</summary>
    public Sprite mark = null!;

    /// <summary>
    /// The trials read these templates when a button is pressed, not when the list is built, so
    /// they have to be set before the first press.
    /// </summary>
    public Template burning = null!;
    public Template healing = null!;
    public Template stunned = null!;
    public Template frozen = null!;
    public Template slowed = null!;
    public Template strengthened = null!;
    public Template shielded = null!;

    private readonly List<(string Name, Tone Tone, Action Apply)> trials = [];
    private StatLine line = null!;

    /// <summary>
    /// Null until OnStart has called Choose. OnLateFrame and the trials rely on it.
    /// </summary>
    public TargetableBehaviour Unit { get; private set; } = null!;

    protected override void OnCreate()
    {
        ModifiersPoolSingleton.Init();
        Add<BaseDamageModifier>("Burn", Tone.Red, m => m.Configure(new BaseDamageModifierConfiguration
        {
            effectTemplate = burning, duration = Seconds, totalDamage = 600, damageType = DamageType.Fire,
        }));
        Add<BaseHealingModifier>("Heal", Tone.Green, m => m.Configure(healing, Seconds, 600));
        Add<DelayedHealingModifier>("Heal later", Tone.Green, m => m.Configure(healing, 2, Seconds, 0.5f));
        Add<BaseStunModifier>("Stun", Tone.Red, m => m.Configure(stunned, Seconds));
        Add<FreezeModifier>("Freeze", Tone.Red, m => m.Configure(frozen, Seconds));
        Add<SpeedModifier>("Slow", Tone.Red, m => m.Configure(slowed, 0.4f, Seconds));
        Add<SpeedModifier>("Root", Tone.Red, m => m.Configure(slowed, 0, Seconds));
        Add<SpeedModifier>("Haste", Tone.Green, m => m.Configure(strengthened, 1.7f, Seconds));
        // This one can't go through Add, because it is applied by a static method that also wants
        // the unit and its movement.
        trials.Add(("Speed line", Tone.Green, ApplySpeedLine));
        Add<RelocateModifier>("Push", Tone.Red, m => m.Configure(new RelocateModifierConfiguration
        {
            duration = 0.4f, direction = Vector2.UnitX, distance = 80, checkNavMesh = true,
        }));
        Add<GenericModifier>("Weaken", Tone.Red,
            m => m.Configure(slowed, Seconds, new GenericModifierConfiguration { speedMultiplier = 0.7f, damageMultiplier = 0.3f }));
        Add<BaseDamageBuffModifier>("Rage", Tone.Green, m => m.Configure(strengthened, Seconds, 1.3f));
        Add<RangeModifier>("Far shots", Tone.Green, m => m.Configure(strengthened, Seconds, 1.3f));
        Add<RangeModifierBehaviour>("Short shots", Tone.Red, m => m.Configure(slowed, 0.7f, Seconds));
        Add<VisionRangeModifier>("Far sight", Tone.Green, m => m.Configure(strengthened, Seconds, 1.1f));
        Add<BaseArmorBuffModifier>("Armour", Tone.Green, m => m.Configure(strengthened, Seconds, 30));
        Add<ResistanceModifier>("Fireproof", Tone.Green, m => m.Configure(strengthened, DamageType.Fire, 40, Seconds));
        Add<UnitShieldModifier>("Shield", Tone.Blue, m => m.Configure(Shield()));
        // Shoot deals ranged damage, the very type that is ignored here, so that button shows the
        // difference from the plain shield.
        Add<AbsorbRangeTypeDamageModifier>("Melee shield", Tone.Blue, m =>
        {
            m.Configure(Shield());
            m.ignoredRangeType = RangeType.Ranged;
        });
        trials.Add(("Shoot at it", Tone.Gold, Shoot));
        trials.Add(("All of them", Tone.Gold, ApplyAll));
        trials.Add(("Take all off", Tone.Gold, () => Unit.modifiers!.RemoveAllModifiers()));
    }

    protected override void OnStart()
    {
        // Rounds up, so that an odd last trial still gets a row: 22 trials in 2 columns need 23 /
        // 2 = 11 rows, and 21 would need 11 too.
        var rows = (trials.Count + Columns - 1) / Columns;
        var canvas = Widgets.Canvas("Canvas");
        var size = new Vector2(Columns * buttonSize.X + 32, rows * buttonSize.Y + 76);
        var panel = Widgets.Panel(canvas, "Modifiers", 0, 0, size.X, size.Y);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(12, -12), size);
        for (var i = 0; i < trials.Count; i++)
        {
            // Places count from the middle of the panel. With 11 rows the panel is 268 by 494, so
            // trial 0 is at (-59, 171) and trial 3 at (59, 133). The division i / Columns has to
            // stay one of integers, as it gives the row.
            var place = new Vector2((i % Columns - (Columns - 1) / 2f) * buttonSize.X, size.Y / 2 - 76 - i / Columns * buttonSize.Y);
            Widgets.Button(panel, trials[i].Name, trials[i].Tone, place.X, place.Y, buttonSize.X - 4, buttonSize.Y - 2).Clicked.Add(trials[i].Apply);
        }
        line = StatLine.Add(canvas);
        mark.SetSprite(SpriteCache.Instance.GetSprite("unit_selected_0002"));
        // Comes last, since Choose needs the line made above. The player must have at least one
        // unit in the world by now.
        Choose(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)[0]);
    }

    protected override void OnFrame()
    {
        // Without the check for the interface, a click on a button would also choose the unit
        // nearest to that button.
        if (!Input.Pressed(Key.Mouse0) || Pointers.IsOverInterface()) return;
        var pointer = camera.ScreenToWorld(Input.Pointer);
        // Takes the nearest unit at any distance, so a click on empty ground changes the choice
        // too.
        Choose(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).MinBy(unit => Vector2.Distance(unit.GetTargetPoint(), pointer))!);
    }

    protected override void OnLateFrame()
    {
        mark.Transform.SetPosition2(Unit.Transform.Shown.ToVector2());
        // Runs once a frame and only for the chosen unit: a factor of 0.04 is raised to 0.1, while
        // 0.5 stays as it is.
        if (Unit.health!.GetFactor() < 0.1f) Unit.health.SetFactor(0.1f); // no one dies here
    }

    /// <summary>
    /// The counterpart of Init in OnCreate.
    /// </summary>
    protected override void OnDestroy() => ModifiersPoolSingleton.Destroy();

    /// <summary>
    /// Wraps a modifier in an action without parameters, which is what a button needs. The type
    /// argument tells AddModifier which modifier to use, and configure sets its numbers.
    /// </summary>
    private void Add<T>(string name, Tone tone, Action<T> configure) where T : Modifier, new() =>
        trials.Add((name, tone, () => ModifierUtils.AddModifier(Unit.modifiers, name, configure)));

    /// <summary>
    /// Makes a new configuration for each press. The shield has 4 * 150 = 600 hitpoints, as much as
    /// four shots from Shoot deal before any armour, and lasts 10 seconds, twice as long as the
    /// other effects that use Seconds.
    /// </summary>
    private UnitShieldModifierConfiguration Shield() =>
        new() { effectTemplate = shielded, shieldHitpoints = 4 * Blow, invulnerableTime = 0.5f, shieldDuration = Seconds * 2 };

    public void Choose(TargetableBehaviour unit)
    {
        Unit = unit;
        line.Watch(unit);
    }

    private void ApplySpeedLine() =>
        PeripheralSpeedlineSpeedModifier.Apply(strengthened, Unit, 2, 4, Unit.Get<MovementBehaviour>()!, Seconds, null);

    private void Shoot() => Unit.health!.doDamage(new DamageData(null, Blow, DamageType.Normal, RangeType.Ranged));

    /// <summary>
    /// Gold marks the trials that aren't modifiers. Skipping them matters most for "All of them"
    /// itself, which would otherwise call this method without end.
    /// </summary>
    private void ApplyAll()
    {
        foreach (var (_, tone, apply) in trials)
            if (tone != Tone.Gold) apply();
    }
}

/*
 * Shows a row of numbers for one unit, with the names of its modifiers below. Add builds the panel
 * and its labels, Watch sets the unit, and OnLateFrame reads everything again each frame and
 * compares it with the first reading of that unit. Watch has to be called before the first late
 * frame, as there is no unit until then.
 */
using System.Globalization;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>The numbers of a unit that modifiers can change. They are green as long as they are exactly the original ones.</summary>
internal sealed class StatLine : Component
{
    private const float Width = 78;

    /// <summary>
    /// The order here is the order of the columns, and the same index is used for the labels and
    /// the first readings. Panel and arrays take their size from this table, so a new row needs no
    /// other change. Apart from the stun script, the parts read here must exist on the unit.
    /// </summary>
    private static readonly (string Name, Func<TargetableBehaviour, float> Read)[] stats =
    [
        ("speed", unit => unit.Get<MovementBehaviour>()!.GetSpeed()),
        ("damage", unit => unit.Get<DamageModifierBehaviour>()!.damageMultiplier),
        ("range", unit => unit.Get<RangeMultiplier>()!.rangeMultiplier),
        ("sight", unit => unit.visionRange),
        ("armour", unit => unit.armor!.armor.value),
        ("fireproof", unit => unit.armor!.resistances.fireResistance),
        ("stuns", unit => unit.Get<StunActionScript>() is { } stun ? stun.stunCount - stun.removeStuns : 0),
        ("freezes", unit => unit.IsFreezed ? 1 : 0),
        ("health", unit => unit.health!.GetCurrentHealth()),
    ];

    private static readonly Color same = Color.FromHex(0x9BE88B);
    private static readonly Color changed = Color.FromHex(0xFFC46B);

    /// <summary>
    /// The first reading of each unit that was ever watched, by the index of stats.
    /// </summary>
    private readonly Dictionary<TargetableBehaviour, float[]> first = [];
    private readonly List<Modifier> modifiers = [];
    private readonly Label[] labels = new Label[stats.Length];
    private Label names = null!;
    private TargetableBehaviour unit = null!;

    public static float[] Read(TargetableBehaviour unit) => Array.ConvertAll(stats, stat => stat.Read(unit));

    public static StatLine Add(Component canvas)
    {
        var size = new Vector2(stats.Length * Width + 40, 96);
        var panel = Widgets.Panel(canvas, "", 0, 0, size.X, size.Y);
        panel.Rect.Pin(new Vector2(1, 0), new Vector2(-12, 12), size);
        var line = panel.Object.Add<StatLine>();
        for (var i = 0; i < stats.Length; i++)
        {
            // Centres the columns around 0: with 9 stats, the first is at -4 * 78 = -312, the
            // fifth at 0 and the last at 312.
            var x = (i - (stats.Length - 1) / 2f) * Width;
            Widgets.Label(panel, stats[i].Name, 14, x, 24, Width, 20).Color = Color.FromHex(0xc3cff0);
            line.labels[i] = Widgets.Label(panel, "", 20, x, 2, Width, 26);
        }
        line.names = Widgets.Label(panel, "", 13, 0, -25, size.X - 36, 20);
        return line;
    }

    public void Watch(TargetableBehaviour unit)
    {
        this.unit = unit;
        // TryAdd keeps the first reading when a unit is chosen again. Otherwise a unit that is
        // slowed at that moment would count as unchanged.
        first.TryAdd(unit, Read(unit));
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < stats.Length; i++)
        {
            var (now, before) = (stats[i].Read(unit), first[unit][i]);
            labels[i].Text = now.ToString("0.##", CultureInfo.InvariantCulture);
            // Compares exactly and not by the rounded text, so a number that came back with a tiny
            // error shows the colour for changed although it looks the same.
            labels[i].Color = now == before ? same : changed;
        }
        // The list is reused for every frame, so the modifiers of the last one have to go first.
        modifiers.Clear();
        unit.modifiers!.CollectAllModifiers(modifiers);
        names.Text = modifiers.Count == 0 ? $"{unit.Object.Name}: none" : string.Join(" · ", modifiers.Select(m => m.Identifier));
    }
}

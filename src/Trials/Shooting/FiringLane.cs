using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Text;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Several units of one kind that shoot at indestructible targets. A sign compares the results with the settings.</summary>
internal sealed class FiringLane : Component, TargetSearcherValidator
{
    private const float Apart = 36;

    public Template shooter = null!;
    public Template target = null!;
    public int count = 1;
    public float distance = 150;

    /// <summary>The name of the attack's type, shown on the sign.</summary>
    public string kind = "";

    private readonly List<TargetableBehaviour> targets = [];
    private TextMesh named = null!, expected = null!, measured = null!;
    private ShotRecord record = null!;

    public ShotRecord Record => record;

    /// <summary>The settings entry, if there is one.</summary>
    public Configuration? Settings { get; private set; }

    /// <summary>Ignores targets in other lanes.</summary>
    public bool IsValidTarget(TargetableBehaviour t) => targets.Contains(t);

    protected override void OnStart()
    {
        var shooters = new List<SceneObject>();
        for (var i = 0; i < count; i++)
        {
            shooters.Add(Place(shooter, new Vector2(Apart * (i % 2), Row(i))));
            targets.Add(Place(target, new Vector2(distance + Apart * (i % 2), Row(i))).Get<TargetableBehaviour>()!);
        }
        foreach (var unit in shooters) unit.Get<RangeAttack>()!.TargetSearcherParams.validator = this;
        Settings = shooters[0].Get<GameSettingsConfigurationScript>()!.GetConfiguration();
        JoinSquad(shooters);
        record = new ShotRecord(shooters[0], targets);

        named = AddText(FiringRange.NameColumn, 15, TextAlign.Left);
        expected = AddText(FiringRange.ExpectedColumn, 15, TextAlign.Center);
        measured = AddText(FiringRange.MeasuredColumn, 15, TextAlign.Center);
        named.Text = $"{shooters[0].Name}{(count > 1 ? $" ×{count}" : "")}\n{kind}";
        expected.Text = Describe(Settings);
    }

    protected override void OnLateFrame()
    {
        if (record.Blows > 0) measured.Text = Describe(record.Least, record.Most, record.Reload);
        var pause = Settings?.GetConfiguration("range", null)?.GetFloat("reload", 0) ?? 0;
        // A physics step takes 1/30 s, and a squad member may have to wait for its turn.
        var isRight = record.Reload == 0 || MathF.Abs(record.Reload - pause) < 0.05f;
        measured.Color = isRight ? Color.FromHex(0x9BE88B) : Color.FromHex(0xFFC46B);
    }

    private static string Describe(Configuration? settings)
    {
        var damage = settings?.GetConfiguration("damage", null);
        var range = settings?.GetConfiguration("range", null);
        return damage == null || range == null
            ? "no settings"
            : Describe(damage.GetFloatFromArray("minDamage", 0), damage.GetFloatFromArray("maxDamage", 0), range.GetFloat("reload", 0));
    }

    private static string Describe(float least, float most, float reload) =>
        $"{(most - least < 0.5f ? $"{most:0}" : $"{least:0} to {most:0}")}\n{(reload > 0 ? $"{reload:0.00} s" : "…")}";

    private float Row(int i) => Apart * 0.7f * (i / 2 - (count - 1) / 2 / 2f);

    private SceneObject Place(Template template, Vector2 place)
    {
        var unit = PoolManager.Spawn(template)!;
        unit.Transform.Place(Transform.Position + new Vector3(place, 0));
        return unit;
    }

    /// <summary>Some kinds of units get their range from their squad.</summary>
    private void JoinSquad(List<SceneObject> members)
    {
        var key = members[0].Get<GameSettingsConfigurationScript>()!.ConfigurationKey + "_squad";
        var range = GameSettings.currentGameSettings.GetConfiguration(key, null)?.GetConfiguration("range", null);
        if (range == null) return;
        var squad = new SceneObject("Squad", Object).Add<SquadBehaviour>();
        (squad.attackRange.minRange, squad.attackRange.maxRange) = (range.GetFloat("minRange"), range.GetFloat("maxRange"));
        foreach (var member in members)
            member.Get<SquadMemberBehaviour>()?.squad = squad;
    }

    private TextMesh AddText(float x, float size, TextAlign align)
    {
        var text = new SceneObject("Text", Object).Add<TextMesh>();
        text.Style = new TextStyle { Size = size, Outline = 1.5f, Align = align, Wraps = false };
        text.Transform.Position = new Vector3(x, Transform.Position.Y + 12, -200);
        return text;
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>An attack that prefers the targets most vulnerable to its kind of damage. The panel shows the order of the targets.</summary>
internal sealed class DamageTypesTestSceneController : BaseTestSceneScript
{
    private const string FireResistanceModifier = "FireResistanceModifier";

    public Transform damageCenter = null!;
    public CustomAttack attack = new();
    public TargetableBehaviour target = null!;
    public TargetableBehaviour target2 = null!;

    // In percent.
    public float fireResistance;
    public float fireResistance2;
    public float resistanceModifierTest = 50;

    public DamageType sorterDamageType = DamageType.Fire;
    public Template modifierEffect = null!;
    public float resistanceModifierDuration = 5;

    protected override void OnStart()
    {
        base.OnStart();
        attack.Init(new ClosestTargetSearcher(), damageCenter);
        attack.searcherParameters.SetSourcePlayer(Players.PLAYER0);
        attack.searcherParameters.SetTargetPlayerFlags(PlayerFlags.Player1);
        SortBy(sorterDamageType);
        target.armor!.resistances.fireResistance = fireResistance;
        target2.armor!.resistances.fireResistance = fireResistance2;
        Keys.Released(Key.Alpha1, "fire hurts the first one less for a while", () =>
            ModifierUtils.AddModifier<ResistanceModifier>(target.Object, FireResistanceModifier, ProtectFromFire));
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("", _ => SortBy(sorterDamageType == DamageType.Fire ? DamageType.Normal : sorterDamageType + 1),
            button => button.Text.Text = $"By: {sorterDamageType}");
        panel.AddPanelLabel("", label =>
        {
            label.Text.Text = string.Join(", ", attack.Targets.Select(static one => one.Object.Name));
            return true;
        });
    }

    protected override void OnFrame() => attack.Update(Time.Delta);

    private void ProtectFromFire(ResistanceModifier modifier) =>
        modifier.Configure(modifierEffect, DamageType.Fire, resistanceModifierTest, resistanceModifierDuration);

    private void SortBy(DamageType type)
    {
        sorterDamageType = type;
        attack.searcherParameters.sorter = new TargetComparerByResistance(type);
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Adds a modifier of any class to all units, with different looks.</summary>
internal sealed class GenericModifiersTestSceneScript : BaseTestSceneScript
{
    private const int MostKeys = 6;
    private const float ShieldHitpoints = 1000;

    public Template[] modifierControllerTemplates = [];

    /// <summary>The modifier's class.</summary>
    public string modifierTypeName = nameof(BaseDurationModifier);
    public string modifierIdentifier = "TestModifierIdentifier";
    public float duration = 1;

    private readonly Range way = new(100, 600);

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var unit in FindAll<TargetableBehaviour>()) unit.canAttack = false;
        for (var i = 0; i < Math.Min(MostKeys, modifierControllerTemplates.Length); i++)
        {
            var look = modifierControllerTemplates[i];
            Keys.Released(Key.Alpha1 + i, look.Name.ToLowerInvariant(), () => Change(look));
        }
        Keys.Released(Key.Mouse1, "everybody goes somewhere else", SendAll);
    }

    private static List<T> FindAll<T>() where T : Component
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        return all;
    }

    private void Change(Template look)
    {
        var type = typeof(Modifier).Assembly.GetType($"{typeof(Modifier).Namespace}.{modifierTypeName}", throwOnError: true)!;
        foreach (var unit in FindAll<ModifiersBehaviour>())
        {
            var modifier = unit.GetModifier(modifierIdentifier) ?? ModifiersPoolSingleton.Spawn(type)!;
            modifier.Identifier = modifierIdentifier;
            if (modifier is UnitShieldModifier shield)
                shield.Configure(new UnitShieldModifierConfiguration { effectTemplate = look, shieldHitpoints = ShieldHitpoints, shieldDuration = duration });
            else if (modifier is BaseDurationModifier lasting) lasting.Configure(look, duration);
            unit.ApplyModifier(modifier);
        }
    }

    private void SendAll()
    {
        foreach (var unit in FindAll<ModifiersBehaviour>())
        {
            var order = unit.Get<ChangeRallyPointBehaviourBase>()!;
            order.Stop();
            order.ChangeRallyPoint(Utils.RandomizePositionInFixedDirection(way, Rng.Range(0, 360)), showFeedback: true);
        }
    }
}

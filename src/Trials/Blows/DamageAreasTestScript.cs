using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Slightly burns everyone who comes near it.</summary>
internal sealed class DamageAreasTestScript : Component
{
    [NameOf("player")] public List<string> targetTeams = [];
    public float areaRange;

    private readonly AreaEffect modifiersArea = new();

    public void StartArea()
    {
        modifiersArea.Range = areaRange;
        modifiersArea.TargetPlayers = targetTeams;
        modifiersArea.Transform = Transform;
        modifiersArea.Configure(static (_, target) =>
            ModifierUtils.AddModifier<BaseDamageModifier>(target.modifiers, ModifierIdentifiers.MechaFlamewalkerFireDamage, Configure));
        StartLogic();
    }

    public void StartLogic() => modifiersArea.Active = true;

    protected override void OnEnable() => StartArea();

    protected override void OnPhysicsStep() => modifiersArea.Process(Time.Delta);

    private static void Configure(BaseDamageModifier fire) => fire.Configure(new BaseDamageModifierConfiguration { duration = 1, totalDamage = 1 });
}

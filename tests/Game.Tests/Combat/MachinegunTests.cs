using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class MachinegunTests
{
    private readonly AttackTarget attackTarget = new();
    private readonly MachinegunGroundEffect gun;
    private readonly TargetableBehaviour unit;

    public MachinegunTests()
    {
        _ = new Field();
        ModifiersPoolSingleton.Init();
        gun = new SceneObject("gun").Add<MachinegunGroundEffect>();
        unit = Field.AddUnit(Players.PLAYER_1, fill: t => t.Object.Add<ModifiersBehaviour>());
        attackTarget.SetTarget(unit);
    }

    private MachinegunGroundEffectModifier? Dust => unit.modifiers!.GetModifier<MachinegunGroundEffectModifier>();

    private void Shoot(int times)
    {
        for (var i = 0; i < times; i++)
        {
            gun.RangeAttackFired(null!, attackTarget);
            GameLoop.Run(4);
        }
    }

    [Theory]
    [InlineData(3, 3, 0.6f)]
    [InlineData(10, 5, 1)]
    public void Dust_grows_with_the_shots_and_settles_step_by_step(int shots, int count, float rate)
    {
        Shoot(shots);
        Assert.Equal((count, rate), (Dust!.Count, Dust.Rate));
        GameLoop.RunSeconds(0.35);
        Assert.Equal(count - 1, Dust!.Count);
        GameLoop.RunSeconds((count - 1) * 0.3);
        Assert.Null(Dust);
        Shoot(1);
        Assert.Equal(1, Dust!.Count);
    }

    [Theory]
    [InlineData(TargetType.Structure, MovementSpaceType.Ground)]
    [InlineData(TargetType.Unit, MovementSpaceType.Air)]
    public void Only_feet_on_the_ground_raise_dust(TargetType type, MovementSpaceType space)
    {
        (unit.targetType, unit.movementSpaceType) = (type, space);
        Shoot(1);
        Assert.Null(Dust);
    }
}

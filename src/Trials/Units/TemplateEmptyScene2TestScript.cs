using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A mixture of everything: units that can't die and have all upgrades, a hero, and an object that turns toward a point.</summary>
internal sealed partial class TemplateEmptyScene2TestScript : BaseTestSceneScript
{
    private const float Pause = 5; // seconds

    public readonly RotationTrackerConfig config = new();

    /// <summary>The point that the sprite faces, relative to the trial's own position.</summary>
    public SceneObject target = null!;
    public Sprite rotationObject = null!;
    [NameOf("clip")] public string rotationAnimation = "";
    public string heroKey = "";
    public Template powerInstanceTemplate = null!;

    private readonly RotationTracker rotationTracker = new();
    private SpriteHandle[] directions = [];

    protected override void OnStart()
    {
        base.OnStart();
        directions = [.. SpriteCache.Instance.GetAnimation(rotationAnimation).Frames.Select(static frame => frame.Sprite)];
        rotationObject.Handle = directions[0];
        rotationTracker.Configure(config);
        TrialHeroes.Lead(heroKey);
        LastingUnits.Strengthen();
        TrialAbilities.Enable<ArmyGunnerCannonActionBehaviour>(Pause);
        TrialAbilities.Enable<ArmyGunnerRepairActionBehaviour>(Pause);
        TrialAbilities.Enable<MechaBrawlerDroneBehaviour>(Pause);
        SceneObject.FindFirst<SquadBehaviour>()!.PreconfigureSquadSlots();
        SceneObject.FindFirst<PowerDropgunScript>()?.SetMovementEnabled(true);

        Keys.Released(Key.Alpha3, "whatever can throws bombs around it", FireBombs);
        Keys.Released(Key.Alpha4, "all soldiers die", KillSoldiers);
        Keys.Released(Key.Alpha9, "something falls over at once", BringAndKill);
    }

    protected override void OnFrame()
    {
        var way = (target.Transform.Position - Transform.Position).ToVector2();
        rotationTracker.Update(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), Time.Delta);
        rotationObject.FlipX = rotationTracker.IsLookingLeft;
        rotationObject.Handle = Utils.GetAttackAnimation(rotationTracker.CurrentAngle, directions);
    }

    private static void FireBombs()
    {
        var bombers = new List<ExplodeOnDeathScript>();
        SceneObject.FindAll(bombers);
        foreach (var bomber in bombers) bomber.FireBombs();
    }

    private static void KillSoldiers()
    {
        foreach (var soldier in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).ToArray())
            if (soldier.targetType == TargetType.Unit)
                soldier.health!.doDamage(new DamageData(null, 100_000_000, DamageType.Normal, RangeType.Melee, 0, instakill: true, disableAnimation: true));
    }

    private void BringAndKill()
    {
        var brought = TrialField.Bring(powerInstanceTemplate, TrialField.Pointer);
        if (brought != null && brought.Get<HealthBehaviour>() is { } health)
            health.doDamage(new DamageData(null, 999_999, DamageType.True, RangeType.Melee));
    }
}

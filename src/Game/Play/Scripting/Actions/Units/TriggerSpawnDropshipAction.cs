using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Drops a pod for the player: with a new squad, with the hero, or empty.</summary>
public sealed class TriggerSpawnDropshipAction : TriggerAction
{
    public SquadType squadType;

    /// <summary>From then on, the player can lead one more squad.</summary>
    public bool incrementCommandPoints = true;

    public SceneObject? positionReference;
    public bool spawnSelectedHero;

    /// <summary>Seconds.</summary>
    public float launchDelay;

    public override string ActionName => positionReference == null
        ? "Launch Dropship not configured" : $"Launch Dropship with {squadType} at {positionReference.Transform.Position}";

    public override bool Perform()
    {
        if (positionReference == null) return GiveUp("Position");
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return GiveUp("Player");
        var place = positionReference.Transform.Position;
        var hero = player.GetMainHeroSquad();
        if (spawnSelectedHero && hero != null) hero.rallyPoint = place.ToVector2(); // otherwise he would walk back to where he was
        if (spawnSelectedHero) player.LaunchDropship(hero, launchDelay, place);
        else if (squadType != SquadType.NONE) player.LaunchDropshipDelay(squadType, launchDelay, place);
        else player.LaunchDropship(null, launchDelay, place);
        if (incrementCommandPoints) player.AddCommandPoints();
        return true;
    }
}

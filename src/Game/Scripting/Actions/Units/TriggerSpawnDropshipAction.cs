using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Lets a pod fall for the player, with a new squad, with his hero or with nobody in it.</summary>
public class TriggerSpawnDropshipAction : TriggerAction
{
    public SquadType squadType;

    /// <summary>The player can lead one squad more from now on.</summary>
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
        if (spawnSelectedHero && hero != null) hero.rallyPoint = place.ToVector2(); // or he would walk back to where he was
        if (spawnSelectedHero) player.LaunchDropship(hero, launchDelay, place);
        else if (squadType != SquadType.NONE) player.LaunchDropshipDelay(squadType, launchDelay, place);
        else player.LaunchDropship(null, launchDelay, place);
        if (incrementCommandPoints) player.AddCommandPoints();
        return true;
    }
}

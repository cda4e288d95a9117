using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The nineteenth stage: floes on black water. The hero sets out alone, and comes back whenever he dies, until the first capsule has
/// opened. From then on, the stage is lost when no unit is left on the ice.
/// </summary>
public sealed partial class TriggerLogicStage19 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Whale = "Whale";

    private const float WaveBegins = 1.2f, WaveStep = 0.07f; // seconds

    private bool hasCompany;

    public bool HasCompany() => hasCompany;

    protected override void Init()
    {
        base.Init();
        player!.AddCommandPoints(-player.extraCommandPoint); // even players who have bought command points have to find each squad on the ice
    }

    protected override void AddDefeatConditions() { }

    /// <summary>The hero is no longer alone.</summary>
    public void OnCapsuleOpened()
    {
        if (hasCompany) return;
        hasCompany = true;
        UniqueGameObjects.GetResourcesView()?.ShowAll(); // other squads can land where a capsule was
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }

    /// <summary>The whale breaks his ice. Nobody fights on, and his wave takes all enemies away, the nearest first.</summary>
    public void EndHunt()
    {
        if (!SecureVictory()) return;
        Work.Start(this, CinematicTruce.LastUntilFilmEnds(this));
        Work.Start(this, WashAway(SceneObject.Find(Whale)!.Transform.Position.ToVector2()));
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    private IEnumerator<Wait> WashAway(Vector2 whale)
    {
        yield return Wait.Seconds(WaveBegins);
        while (true)
        {
            var nearest = world!.GetPlayerUnits(Players.PLAYER_1).Where(static enemy => enemy.IsAlive() && enemy.Get<BorealisIceBlockController>() == null)
                .MinBy(enemy => Vector2.DistanceSquared(enemy.GetPosition(), whale));
            if (nearest != null) nearest.health!.ForceKill();
            yield return Wait.Seconds(WaveStep);
        }
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

// When Karst has given back the warmth that he drank, his last place turns green.
public sealed partial class TriggerLogicStage21
{
    private const float LastMoments = 2; // seconds
    private const float NearestView = 2.1f; // the player only gets to 1.3

    /// <summary>Not set in his arena, where only a little grass grows.</summary>
    public SpreadingGround? meadow;

    private readonly List<HealthBehaviour> safe = []; // until the scene ends: the same soldiers fight in other battles

    /// <summary>
    /// The Raad fall one after the other. Nobody else is hurt anymore, so nobody needs a health bar. From now on, the film can come closer than
    /// the player.
    /// </summary>
    public void EndTheWar()
    {
        if (UniqueGameObjects.GetScrollManager() is { } view) view.maxZoomFactor = NearestView;
        SecureVictory();
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, 0, LastMoments);
        foreach (var unit in world!.GetPlayerUnits(Players.PLAYER_0))
            if (unit.health != null) safe.Add(unit.health);
        foreach (var health in safe) health.Enabled = false;
        PutFiresOut();
        Work.Call(this, LastMoments, PutFiresOut); // also those that the last Raad have lit
    }

    /// <summary>Everybody who is left turns to him and cheers, as soon as the grass has come that far.</summary>
    public void BeginSpring()
    {
        var throne = bossPositionsController.CurrentPlace!.Transform.Position.ToVector2();
        if (meadow != null)
        {
            meadow.Spread();
            Work.Start(this, Thaw.Follow(meadow));
        }
        var boots = new FlyingBoots();
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0, meadow == null ? null : meadow.Covers, throne, soldier =>
        {
            if (soldier == Rarozira) boots.ThrowHers(soldier);
            else boots.Throw(soldier.GetPosition());
        }));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var health in safe)
            if (health != null) health.Enabled = true;
    }

    private void PutFiresOut()
    {
        var fires = new List<FireAreaEffectDamageScript>();
        SceneObject.FindAll(fires);
        foreach (var fire in fires) fire.FinishEffect();
        foreach (var unit in world!.GetPlayerUnits(Players.PLAYER_0))
            if (unit.modifiers != null) unit.modifiers.RemoveAllModifiers();
    }
}

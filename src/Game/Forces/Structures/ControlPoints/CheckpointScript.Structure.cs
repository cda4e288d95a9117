using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Structures;

// The structure on the control point, and the mark during the capture.
public sealed partial class CheckpointScript
{
    private SceneObject? currentStructure;
    private CheckpointPreStructureScript? preStructure;
    private bool isBuilding; // the army's structures need a second to appear
    private int opening;     // the delayed call that makes the point available again

    public SceneObject? GetStructure() => currentStructure;

    /// <summary>Null if the structure decides.</summary>
    public Vector2? GetArmyDeployStructurePosition() =>
        armyDeployStructurePosition.Count == 0 ? null : Transform.Position.ToVector2() + armyDeployStructurePosition[0].RoundCoordinates();

    /// <summary>Gives the point to a player and builds the player's structure, unless one already exists or is under construction.</summary>
    public void BuildCheckpointStructure(bool instantaneous, string player)
    {
        currentPlayer = player;
        if (currentStructure != null || isBuilding) return;
        var template = GetStructureTemplate(player);
        if (template == null)
        {
            Log.Warning($"{player} has no structure for control points: the others can still take this one", this);
            return;
        }
        isBuilding = true;
        if (capturableScript != null) capturableScript.SetCapturable(false);
        var structure = template.Get<CheckpointStructureScript>()!;
        if (instantaneous) structure.BuildStructure(template, this, instantaneous: true);
        else structure.Build(template, this);
    }

    /// <summary>Called by the structure as soon as it has been placed.</summary>
    public void OnStructureBuilt(CheckpointStructureScript structure)
    {
        isBuilding = false;
        currentStructure = structure.Object;
        var health = structure.Get<HealthBehaviour>()!;
        health.EventDeath.Add(OnStructureDeath);
        health.EventDamageReceived.Add(OnStructureDamaged);
        structure.Init();
        RaiseControlPointStructureBuiltEvent.Raise(this);
    }

    private Template? GetStructureTemplate(string? player)
    {
        var world = UniqueGameObjects.GetWorld();
        var controller = world == null || string.IsNullOrEmpty(player) ? null : world.GetPlayerController(player);
        return controller == null ? null : GetTeamHolderLocation(player!)?.structureTemplate ?? controller.checkpointStructureTemplate;
    }

    private void OnStructureDamaged(HealthBehaviour health, DamageData damage) => RaiseControlPointDamageEvent.Raise(this, currentPlayer);

    /// <summary>The structure can be reused from its pool for a different point.</summary>
    private void OnStructureDeath(HealthBehaviour health)
    {
        health.EventDeath.Remove(OnStructureDeath);
        health.EventDamageReceived.Remove(OnStructureDamaged);
        var previousPlayer = currentPlayer;
        currentPlayer = "";
        currentStructure = null;
        if (capturableScript != null) capturableScript.ReleaseCapture();
        Work.Cancel(opening);
        opening = Work.Call(Object, delayToEnableCapturable, Open);
        RaiseControlPointDeathEvent.Raise(this, previousPlayer);
    }

    private void Open()
    {
        if (capturableScript != null && currentStructure == null && !isBuilding) capturableScript.SetCapturable(true);
    }

    private void OnCaptured(CapturableScript capturable)
    {
        if (currentStructure == null) BuildCheckpointStructure(instantaneous: false, capturable.currentPlayer);
        RaiseControlPointCapturedEvent.Raise(this);
    }

    private void OnStartCapturing(CapturableScript capturable)
    {
        var structure = GetStructureTemplate(capturable.capturePlayer) is { } template ? template.Get<CheckpointStructureScript>() : null;
        if (structure != null && structure.preStructureTemplate != null && preStructure == null) ShowPreStructure(structure.preStructureTemplate, capturable);
        RaiseControlPointStartCapturingEvent.Raise(this);
    }

    private void OnStopCapturing(CapturableScript capturable)
    {
        RemovePreStructure();
        RaiseControlPointStopCapturingEvent.Raise(this);
    }

    private void ShowPreStructure(Template template, CapturableScript capturable)
    {
        var o = PoolManager.Spawn(template);
        if (o == null) return;
        preStructure = o.Get<CheckpointPreStructureScript>()!;
        o.Transform.Place(Transform.Position with { Z = 0 } + preStructure.constructionOffset);
        preStructure.StartCapture();
        capturable.SetCapturableObjectForView(o);
    }

    private void RemovePreStructure()
    {
        if (preStructure == null) return;
        preStructure.StopCapture();
        if (capturableScript != null) capturableScript.SetCapturableObjectForView(null);
        PoolManager.ReturnToPoolOrDestroy(preStructure.Object);
        preStructure = null;
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The machines' batteries burst one by one. Ours are beamed in where they were, and charge up. The story has the timeline. It refers to
/// each battery by its index, which is the same in all the lists.
/// </summary>
public sealed class TriggerLogicStage10EndCinematic : TriggerLogicCinematic
{
    [NameOf("clip")] private const string ExplosionClip = "army_structure_explosion_big";

    /// <summary>The film from the story, which calls the operations here.</summary>
    public SceneObject? timeline;

    public List<SceneObject> peripheralBatteries = [], armyBatteries = [], smokes = [];

    [NameOf("sound")] public string teleportBatteriesSoundName = "SpecialBatteriesTeleportSound";

    private readonly Accumulator batteriesAccumulator = new() { total = 2.5f };
    private TriggerLogicStage10? stage10;
    private EffectsController? effectsController;
    private IAudiable teleportBatteriesSound = null!;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        if (stage10 != null && stage10.checkpointFinal.GetCapturableScript() is { Exists: true } area) area.Enabled = false;
        GenericLogic.UnselectObject();
        CinematicHelperMethods.StopPlayerMovingSquads();
        if (timeline != null) timeline.SetActive(true);
        else GenericLogic.Victory(); // the stage is won anyway
    }

    public void KillPeripheralBattery(int index)
    {
        if (Find(peripheralBatteries, index) is { Exists: true } battery)
        {
            SpawnExplosion(battery.Transform.Position.ToVector2());
            battery.SetActive(false);
        }
        ActivateSmokes(index);
    }

    public void ActivateSmokes(int index) => ShowSmoke(index, true);

    public void TeleportBattery(int index)
    {
        ShowSmoke(index, false);
        if (Find(armyBatteries, index) is not { Exists: true } battery) return;
        teleportBatteriesSound.Play(battery.Transform);
        battery.Get<ArmyBatteryBehaviour>()!.DoArmyIdleAnimation(); // its outline appears first
        if (effectsController == null)
        {
            battery.SetActive(true);
            return;
        }
        var teleport = effectsController.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(battery, 0, withEffect: true);
    }

    /// <summary>The last control point belongs to the player now, and so does what is built there. Usually he has captured it before the film.</summary>
    public void TeleportRefinery()
    {
        if (stage10 != null && stage10.checkpointFinal.GetCapturableScript() is { Exists: true } area && area.currentPlayer != Players.PLAYER_0)
            area.Capture(Players.PLAYER_0);
    }

    /// <summary>All batteries charge at the same time.</summary>
    public void SetBatteriesOn()
    {
        batteriesAccumulator.Reset();
        foreach (var battery in armyBatteries)
            if (battery != null) battery.Get<ArmyBatteryBehaviour>()!.Init(batteriesAccumulator);
    }

    public void SpawnExplosion(Vector2 position)
    {
        if (effectsController != null) effectsController.ShowClip(ExplosionClip, position);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        stage10 = triggerLogic as TriggerLogicStage10;
        if (UniqueGameObjects.GetWorld() is { } world) effectsController = world.EffectsController;
        teleportBatteriesSound = new AudioHandlerSoundGroup(teleportBatteriesSoundName);
        foreach (var hidden in armyBatteries.Concat(smokes))
            if (hidden != null) hidden.SetActive(false);
    }

    protected override void OnPhysicsStep() => batteriesAccumulator.Increase(Time.Delta);

    private void ShowSmoke(int index, bool shown)
    {
        if (Find(smokes, index) is { Exists: true } smoke) smoke.SetActive(shown);
    }

    private static SceneObject? Find(List<SceneObject> parts, int index) => index < parts.Count ? parts[index] : null;
}

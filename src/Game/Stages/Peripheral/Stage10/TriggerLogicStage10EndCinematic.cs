using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The machines' batteries burst one by one, ours beam in where they stood, and fill up. The story says what happens when; a battery is called by
/// its place in the lists, which belong together.
/// </summary>
public sealed class TriggerLogicStage10EndCinematic : TriggerLogicCinematic
{
    [NameOf("clip")] private const string ExplosionClip = "army_structure_explosion_big";

    /// <summary>The film of the story, which calls the operations here.</summary>
    public SceneObject? timeline;

    public List<SceneObject> peripheralBatteries = [], armyBatteries = [], smokes = [];

    [NameOf("sound")] public string teleportBatteriesSoundName = "SpecialBatteriesTeleportSound";

    private readonly Accumulator batteriesAccumulator = new() { total = 2.5f };
    private TriggerLogicStage10? stage10;
    private EffectsController? effectsController;
    private IAudiable teleportBatteriesSound = null!; // from its creation on

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        if (stage10 != null && stage10.checkpointFinal.GetCapturableScript() is var area && area != null) area.Enabled = false;
        GenericLogic.UnselectObject();
        CinematicHelperMethods.StopPlayerMovingSquads();
        if (timeline != null) timeline.SetActive(true);
        else GenericLogic.Victory(); // won all the same
    }

    public void KillPeripheralBattery(int index)
    {
        if (Find(peripheralBatteries, index) is var battery && battery != null)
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
        if (Find(armyBatteries, index) is var battery && battery == null) return;
        teleportBatteriesSound.Play(battery.Transform);
        battery.Get<ArmyBatteryBehaviour>()!.DoArmyIdleAnimation(); // its outline comes first
        if (effectsController == null)
        {
            battery.SetActive(true);
            return;
        }
        var teleport = effectsController.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(battery, 0, withEffect: true);
    }

    /// <summary>The last control point is ours, and so is what is built there.</summary>
    public void TeleportRefinery()
    {
        if (stage10 != null && stage10.checkpointFinal.GetCapturableScript() is var area && area != null) area.Capture(Players.PLAYER_0);
    }

    /// <summary>They fill up together.</summary>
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
        if (UniqueGameObjects.GetWorld() is var world && world != null) effectsController = world.EffectsController;
        teleportBatteriesSound = new AudioHandlerSoundGroup(teleportBatteriesSoundName);
        foreach (var hidden in armyBatteries.Concat(smokes))
            if (hidden != null) hidden.SetActive(false);
    }

    protected override void OnPhysicsStep() => batteriesAccumulator.Increase(Time.Delta);

    private void ShowSmoke(int index, bool shown)
    {
        if (Find(smokes, index) is var smoke && smoke != null) smoke.SetActive(shown);
    }

    private static SceneObject? Find(List<SceneObject> parts, int index) => index < parts.Count ? parts[index] : null;
}

using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The thirteenth stage: plates in water that bites. What happens there stands in its story; this has what the story calls.</summary>
public sealed class TriggerLogicStage13 : TriggerLogicCampaign
{
    [NameOf("sound")] private const string ToCombat = "TransitionToCombat1PeripheralsSound";
    [NameOf("song")] private const string Combat = "Combat2Peripherals", HighCombat = "HighCombat2Peripherals";

    private readonly List<PeripheralTentacleMonsterController> tentacles = [];

    /// <summary>Seconds for which each of them stays up.</summary>
    public void SetTentaclesAtackDuration(float duration) => tentacles.ForEach(tentacle => tentacle.SetAttackDuration(duration));

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong(ToCombat, Combat);

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong(ToCombat, HighCombat);

    protected override void Init()
    {
        base.Init();
        SceneObject.FindAll(tentacles);
    }
}

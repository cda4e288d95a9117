using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

// What the player starts with, and what is different in this stage: the section "settings" of its story.
public partial class TriggerLogicCampaign
{
    private const float HomeWatchedFrom = 1; // seconds; all refineries of the scene have been built by then

    /// <summary>The squads and towers that the player can have from the beginning, or whole kinds of them. Scripts can allow others later.</summary>
    public List<string> enabledActions = [];

    public List<FirstSquad> firstSquads = [];
    public List<FirstTowers> firstTowers = [];
    public List<FirstCard> firstCards = [];
    public List<StageNumber> numbers = [];

    /// <summary>The stage is lost when the structure on this control point is destroyed.</summary>
    public CheckpointScript? home;

    /// <summary>Seconds before the defeat, while the camera shows the destroyed base.</summary>
    public float homeLostDelay = 3;

    [Authored, NameOf("song")] private string defaultStartSong = "Explore1";

    public string DefaultStartSong { get => defaultStartSong; set => defaultStartSong = value; }

    /// <summary>The player doesn't have to call new squads: the stage sends them.</summary>
    public virtual bool ReplacesFallenSquads => false;

    /// <summary>Called when the first song has begun. A stage's script can play another one here.</summary>
    protected virtual void StartPlayStageSong() { }

    protected override void ConfigureStageGameSettings(Configuration settings) => numbers.ForEach(number => number.ApplyTo(settings));

    protected override void CreateCustomStageLogic()
    {
        if (player != null)
        {
            firstTowers.ForEach(towers => towers.Build(player));
            firstSquads.ForEach(squad => squad.Bring(player));
        }
        firstCards.ForEach(card => NotificationsManager!.ShowNotification(card.card, card.delay));
        if (home != null) Work.Call(this, HomeWatchedFrom, WatchHome, home);
    }
}

using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Reports when a stage shows something that is worth a picture: a new goal, a card, a film, and its end.</summary>
internal sealed class StagePictures(string player, Action<string> keep)
{
    // Seconds.
    private const float BetweenPictures = 1.5f, UntilItIsThere = 1;

    private int goal = -1;
    private SecondaryNotificationViewScript? card;
    private double nextOfFilm, due = double.PositiveInfinity;
    private string what = "";

    private static bool IsFilm => UniqueGameObjects.GetInputBlocker() is { } blocker && blocker.IsBlocked();

    /// <summary>Has to be called after each frame.</summary>
    public void Look()
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return;
        var now = Time.RealTime;
        if (director.MissionsManager.GetMainMission() is { } mission && mission.IsMissionStarted() && mission.GetCurrentObjectiveIndex() != goal)
            Expect($"goal {goal = mission.GetCurrentObjectiveIndex()}");
        if (SceneObject.FindFirst<SecondaryNotificationViewScript>() is var shown && shown != card && (card = shown) != null) Expect("card");
        if (IsFilm && now >= nextOfFilm)
        {
            nextOfFilm = now + BetweenPictures;
            Keep("film");
        }
        if (now < due) return;
        due = double.PositiveInfinity;
        Keep(what);
    }

    public void KeepEnd()
    {
        GameLoop.RunSeconds(2 * UntilItIsThere);
        Keep("end");
    }

    private void Expect(string what) => (this.what, due) = (what, Time.RealTime + UntilItIsThere);

    private void Keep(string what) => keep($"{player} {StoryRecord.Clock.Replace(':', '-')} {Time.RealTime:0000.0} {what}.png");
}

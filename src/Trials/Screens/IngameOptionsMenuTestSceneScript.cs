using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>The options window of a battle, with missions in different states. Choices are only written to the log.</summary>
internal sealed class IngameOptionsMenuTestSceneScript : Component, GameOptionsHandler
{
    public SceneObject gameOptionsObject = null!;

    private GameOptionsViewScript gameOptions = null!;

    void GameOptionsHandler.Close(GameOptionsView view) => End("close");

    void GameOptionsHandler.Restart(GameOptionsView view) => End("restart");

    void GameOptionsHandler.Surrender(GameOptionsView view) => End("surrender");

    protected override void OnStart()
    {
        gameOptions = gameOptionsObject.Get<GameOptionsViewScript>()!;
        gameOptions.SetUserSettings(GameManager.GetInstance().UserSettings);
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "a mission just begun", () => Open(CreateMission(
            new("Recover {Total} lost artifacts before they are destroyed", "Recover {Total} artifacts.", "({Current}/{Total}) remaining."), 0, 10)));
        keys.Released(Key.Alpha2, "one half done", () => Open(CreateMission(
            new("Rescue at least {Total} wounded soldiers", null, "({Current}/{Total}) rescued."), 3, 5)));
        keys.Released(Key.Alpha3, "one that counts down", () => Open(CreateBreeders(2)));
        keys.Released(Key.Alpha4, "one that is done, with a second goal missed", () =>
        {
            var mission = CreateBreeders(7);
            mission.AddObjective(new("Sergeant Ronda must not die"));
            mission.MarkObjectiveDone(0);
            mission.MarkMisionFailed();
            Open(mission);
        });
    }

    private static Mission CreateMission(Objective objective, int current, int total)
    {
        objective.UpdateProgress(current, total);
        var mission = new Mission { DefeatCondition = "Your Command Base should survive." };
        mission.SetCurrentObjective(mission.AddObjective(objective));
        return mission;
    }

    private static Mission CreateBreeders(int destroyed) =>
        CreateMission(new("Destroy all the Fellwright Breeders", null, "({Remaining}) remaining."), destroyed, 7);

    private void Open(Mission mission)
    {
        if (gameOptions.IsOpen()) return;
        gameOptions.Configure(new MissionsManager(mission), null);
        gameOptions.Open(this);
        GameSceneScript.HideHud();
    }

    private void End(string chosen)
    {
        Log.Info($"Options {chosen}");
        gameOptions.HideView();
        GameSceneScript.ShowHud();
    }
}

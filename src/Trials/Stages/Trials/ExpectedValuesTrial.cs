using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Gives the player the usual progress before one stage after the other, and lists it.</summary>
internal sealed class ExpectedValuesTrial : BaseTestSceneScript
{
    public Label text = null!;

    private TestStageWithExpectedValues values = null!;
    private int campaign = -1, mission = -1; // the latest stage and the latest mission

    protected override void OnStart()
    {
        base.OnStart();
        values = new TestStageWithExpectedValues();
        Keys.Released(Key.Alpha1, "the next stage of the campaign", () => Show(specialMission: false, ref campaign));
        Keys.Released(Key.Alpha2, "the next special mission", () => Show(specialMission: true, ref mission));
    }

    private void Show(bool specialMission, ref int index)
    {
        var game = GameManager.GetInstance();
        var stages = game.GetStagesManager().GetStageDefinitions().Values.Where(stage => stage.specialMission == specialMission).ToList();
        index = (index + 1) % stages.Count;
        values.UpdateValuesByStage(stages[index].stageId);
        var heroes = game.GetHeroesManager();
        var bought = game.GetUpgradesManager().GetUpgrades().Values.Where(static upgrade => upgrade.level > 0).Select(static upgrade => upgrade.name);
        text.Text = $"{stages[index].stageId}: hero of level {heroes.GetHeroRoomData(heroes.GetSelectedHeroKey()).level}\n\n{string.Join(", ", bought)}";
    }
}

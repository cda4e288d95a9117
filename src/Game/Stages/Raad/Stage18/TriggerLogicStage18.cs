using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The eighteenth stage: bones as big as houses, and a cave behind them. What happens when stands in its story.</summary>
public sealed class TriggerLogicStage18 : TriggerLogicCampaign
{
    [NameOf("event")] private const string FirstWolves = "First wolves";
    [NameOf("text")] private const string StepAside = "STAGE_18_STEP_ASIDE";

    private const float InTheDark = 46; // so near the cave nobody is seen any more

    public SceneObject cave = null!;

    [TriggerEventHandler(FirstWolves)]
    public void OnFirstWolves(TriggerEvent wolves) => StageHint.Show(this, StepAside);

    /// <summary>They walk in, one after the other. From now on the stage is won.</summary>
    public void EnterCave()
    {
        SecureVictory(); // whoever is inside isn't lost
        Work.Start(this, WalkIn());
    }

    /// <summary>His base stands where nobody goes any more: it keeps nobody in the stage.</summary>
    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(buildingsCount: false));

    private IEnumerator<Wait> WalkIn()
    {
        var mouth = cave.Transform.Position.ToVector2();
        foreach (var squad in world!.GetSquads()) squad.ChangeSquadPosition(mouth, showFeedback: false);
        while (true)
        {
            foreach (var soldier in world.GetPlayerUnits(Players.PLAYER_0).ToList())
                if (soldier.targetType == TargetType.Unit && Vector2.Distance(soldier.GetPosition(), mouth) < InTheDark) soldier.Object.SetActive(false);
            yield return Wait.Seconds(0.1f);
        }
    }
}

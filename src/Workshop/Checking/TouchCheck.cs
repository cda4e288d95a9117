using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds enemies that can be shot at but not clicked, so that nobody can be sent against them.</summary>
internal sealed class TouchCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<TargetableBehaviour>(static (enemy, review) =>
    {
        if (review.IsScene || enemy.playerName != Players.PLAYER_1 || !enemy.canBeTarget || enemy.Get<QuadTreeBehaviour>() == null) return;
        if (!Exists(enemy.GetInChildren<TouchEvaluator>(includeInactive: true)))
            review.Report("this enemy has no touch area, so a click on it goes to the ground");
    });
}

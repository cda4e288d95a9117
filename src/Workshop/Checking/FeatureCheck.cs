using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Menus;
using Quellmarch.Presentation;
using Quellmarch.Toolbox;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds anything that would block the campaign map forever, or show the same news at every visit.</summary>
internal sealed class FeatureCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<LevelSelectionFeature>(static (feature, review) =>
        {
            var look = feature.actionDelegate != null ? feature.actionDelegate : feature.Get<LevelSelectionFeatureActionDelegate>();
            if (feature.IsShownBeforeCompleteStageAnimations && look != null && !Reports(look))
                review.Report($"the road waits until it is seen, but its {look.GetType().Name} never tells that", nameof(feature.showBeforeCompleteStageAnimations));
        });
        rules.Add<LevelSelectionFeaturePlanetSpecialDelegate>(static (look, review) =>
        {
            if (look.planetSpecialObject.Get<PlanetSpecial>() is not { } special) review.Report("nothing lives there", nameof(look.planetSpecialObject));
            else if (!special.Reports)
                review.Report($"a {special.GetType().Name} never tells that it has arrived or left", nameof(look.planetSpecialObject));
        });
        rules.Add<LevelSelectionSpecialStageUnlocked>(static (feature, review) =>
        {
            if (feature.saveFlagOnShown && feature.checkSavegameFlag.Length == 0)
                review.Report("it is to be shown once, but names no flag to remember that", nameof(feature.checkSavegameFlag));
        });
        rules.Add<PlanetSpecialExoskeletonInOutImpl>(static (special, review) => CheckPlace(special, special.animator, review));
        rules.Add<PlanetSpecialFloatingExoSkeletonImpl>(static (special, review) => CheckPlace(special, special.animator, review));
    }

    private static void CheckPlace(Component special, ExoSkeletonAnimator animator, ContentReview review)
    {
        if (animator.Object == special.Object) review.Report("while it is away its animator is switched off, and itself with it: put the animator on a child", "animator");
    }

    private static bool Reports(LevelSelectionFeatureActionDelegate look) => look switch
    {
        LevelSelectionTutorialTooltipDelegate => true, // doesn't wait for its animator
        LevelSelectionFeatureAnimatorDelegate { showAnimationName.Length: > 0 } animated => Tells(animated, animated.showAnimationName),
        _ => look.Reports,
    };

    /// <summary>Whether the state, or one that follows it, makes the calls.</summary>
    private static bool Tells(LevelSelectionFeatureAnimatorDelegate look, string name)
    {
        if (look.animator.Get<AnimationEventsDelegate>() is not AnimationEventsDelegate events) return false;
        var told = false;
        Action<string> hear = what => told |= what == name;
        events.EventAnimationCompleted.Add(hear);
        var state = look.animator.States.Find(one => one.Name == name);
        for (var steps = look.animator.States.Count; state != null && steps > 0; steps--)
        {
            foreach (var call in state.Calls)
                if (call.Method is { } method && method.Target == events) method.Call();
            state = look.animator.States.Find(next => next.Name == state.Next);
        }
        events.EventAnimationCompleted.Remove(hear);
        return told;
    }
}

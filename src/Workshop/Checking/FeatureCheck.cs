using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds features of the map for whose end it would wait for ever, and those that are shown once but can't remember it.</summary>
internal static class FeatureCheck
{
    public static void AddTo(ContentRules rules)
    {
        rules.Add<LevelSelectionFeature>(CheckEnd);
        rules.Add<LevelSelectionSpecialStageUnlocked>(static (feature, review) =>
        {
            if (feature.saveFlagOnShown && feature.checkSavegameFlag == "")
                review.Report("it is shown once, so the savegame needs a name for its flag", nameof(feature.checkSavegameFlag));
        });
        rules.Add<LevelSelectionFeaturePlanetSpecialDelegate>(static (arrival, review) =>
        {
            if (arrival.planetSpecialObject == null) return; // that is said already
            var special = arrival.planetSpecialObject.Get<PlanetSpecial>();
            if (!EngineObjects.Exists(special)) review.Report("nothing that lives on a planet is there", nameof(arrival.planetSpecialObject));
            else if (!Tells(special)) review.Report($"a {special.GetType().Name} never tells that it has arrived", nameof(arrival.planetSpecialObject));
        });
    }

    /// <summary>Before the road leads on, the map is locked until all features are seen.</summary>
    private static void CheckEnd(LevelSelectionFeature feature, ContentReview review)
    {
        var look = feature.actionDelegate != null ? feature.actionDelegate : feature.Get<LevelSelectionFeatureActionDelegate>();
        if (!feature.showBeforeCompleteStageAnimations || look is not LevelSelectionFeatureAnimatorDelegate animated) return;
        if (animated is LevelSelectionTutorialTooltipDelegate || animated.showAnimationName == "" || animated.animator == null) return;
        var listensTo = animated.animator.Get<AnimationEventsDelegate>();
        var state = animated.animator.States.Find(state => state.Name == animated.showAnimationName);
        if (listensTo == null || state?.Calls.Exists(call => call.Method?.Target == listensTo) != true)
            review.Report($"the map waits for the end of \"{animated.showAnimationName}\", which nobody tells", nameof(feature.showBeforeCompleteStageAnimations));
    }

    private static bool Tells(PlanetSpecial special) =>
        special.GetType().GetMethod(nameof(PlanetSpecial.RegisterOnCompleteCallback))!.DeclaringType != typeof(PlanetSpecialExoskeleton);
}

using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Shows small texts that point at objects in the battle and on the HUD.</summary>
public sealed class ContextPopupManager : Component
{
    private const string ObjectName = "~ContextPopupManager";

    private readonly Template contextPopupTemplate = Assets.LoadTemplate("hud/ContextPopup")!;

    /// <summary>Created when it is first used.</summary>
    public static ContextPopupManager Instance => GameObjectExtensions.GetSceneSingleton<ContextPopupManager>(ObjectName);

    /// <summary>Null if there is no HUD to show it on, and after a defeat, when nobody talks any more.</summary>
    public ContextPopupTextScript? ShowContextPopup(
        string description, bool inWorld, SceneObject contextObject, Vector2 offset, bool ignoreTimeScale, bool fadeIn = false)
    {
        if (TriggerLogic.Current is TriggerLogicCampaign stage && stage.MissionsManager.GetMainMission().IsMissionFailed()) return null;
        var (canvas, o) = (UniqueGameObjects.GetGameCanvas(), PoolManager.Spawn(contextPopupTemplate));
        if (canvas == null || o == null) return null;
        o.Transform.SetParent(canvas.Transform, keepWorld: false);
        var popup = o.Get<ContextPopupTextScript>()!;
        popup.SetDescription(description);
        popup.Show(contextObject, offset, inWorld, ignoreTimeScale, fadeIn);
        return popup;
    }

    /// <summary>It leaves the hero's health bar free, which is right above his powers.</summary>
    public ContextPopupTextScript? ShowNewPowerPopup(bool inWorld, SceneObject contextObject, Vector2 offset, bool ignoreTimeScale)
    {
        var popup = ShowContextPopup(Localization.GetLocalizedString("NEW_POWER"), inWorld, contextObject, offset, ignoreTimeScale, fadeIn: true);
        if (popup == null) return null;
        popup.StandOnPlace();
        popup.IsInstruction = true;
        return popup;
    }

    public ContextPopupTextScript? ShowDeployHeroPopup(bool inWorld, SceneObject contextObject, Vector2 offset, bool ignoreTimeScale)
    {
        var popup = ShowContextPopup(Localization.GetLocalizedString("DEPLOY_HERO"), inWorld, contextObject, offset, ignoreTimeScale, fadeIn: true);
        if (popup != null) popup.IsInstruction = true;
        return popup;
    }

    /// <summary>Finds the place with this name on or below an object. If there is none, returns the object itself.</summary>
    public static SceneObject GetContextAttachObject(SceneObject parent, string attachName)
    {
        if (attachName.Length == 0) return parent;
        var places = new List<ContextPopupAttach>();
        parent.GetAllInChildren(places, includeInactive: true);
        var place = places.Find(place => place.attachName == attachName);
        return place == null ? parent : place.Object;
    }
}

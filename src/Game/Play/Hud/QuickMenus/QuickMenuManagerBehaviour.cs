using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Owns a quick menu with a button for each of its actions, and keeps it over an object in the battle.</summary>
public class QuickMenuManagerBehaviour : Component
{
    private const float AtOnce = 0.01f; // seconds

    public Template quickMenuTemplate = null!;

    /// <summary>In the order of the buttons. Actions that are switched off when the menu is created don't get a button.</summary>
    public List<QuickMenuActionBehaviour> actions = [];

    /// <summary>Relative to the owner's position.</summary>
    public Vector3 quickMenuOffset;

    public Vector3 ringOffset;
    public bool quickMenuFollowParent = true;

    /// <summary>If true, the buttons at the top fill the gaps of those that can't be used before the menu opens.</summary>
    public bool hideDisabledButtons;

    /// <summary>The names of the objects with the cameras. If they are empty, the world's and the HUD's are used.</summary>
    public string cameraName = "", guiCameraName = "";

    /// <summary>If false, the menu is seen by the world's camera, like its object.</summary>
    public bool onLayerGUI = true;

    [NameOf("sprite")] public string ringSpriteName = "quickmenu_back_circle";
    [NameOf("sound")] public string openSoundName = "GuiMenuOpenSound";

    private ScreenMenuBehaviour quickMenu = null!; // set when it is first enabled
    private AudioHandlerSoundGroup openSound = null!;
    private Camera? worldCamera, guiCamera;
    private SceneObject? ownerObject;
    private QuickMenuManagerConfigurationScript? quickMenuConfiguration;
    private bool hasOwnerObject;
    private bool animateNextShowQuickMenu = true;

    /// <summary>Raised after its menu has been shown.</summary>
    public Event<QuickMenuManagerBehaviour> EventShow { get; } = new();

    public ScreenMenuBehaviour QuickMenu => quickMenu;

    /// <summary>Assigns the menu to an object.</summary>
    public virtual void Configure(SceneObject owner)
    {
        ownerObject = owner;
        quickMenuConfiguration = owner.Get<QuickMenuManagerConfigurationScript>();
        hasOwnerObject = true;
    }

    public virtual Transform GetObjectTransform() => ownerObject != null ? ownerObject.Transform : Transform;

    public virtual Vector3 GetQuickMenuOffset() => quickMenuConfiguration != null ? quickMenuConfiguration.quickMenuOffset : quickMenuOffset;

    public virtual bool ShouldShowQuickMenu() => true;

    public bool IsShowing() => quickMenu != null && quickMenu.IsShowing();

    public void ShowQuickMenu()
    {
        if (!Enabled || !ShouldShowQuickMenu()) return;
        if (quickMenu is QuickMenuBehaviour radial) radial.PlaceButtons();
        if (hideDisabledButtons) quickMenu.HideDisabledButtons();
        if (animateNextShowQuickMenu) quickMenu.ShowQuickMenu();
        else quickMenu.ShowQuickMenu(AtOnce);
        animateNextShowQuickMenu = true;
        PlaceMenu();
        openSound.Play(Transform);
        EventShow.Raise(this);
    }

    public virtual void HideQuickMenu()
    {
        if (Enabled && IsShowing()) quickMenu.HideQuickMenu();
    }

    public void DisableNextShowQuickMenuAnimation() => animateNextShowQuickMenu = false;

    /// <summary>True if all actions are locked, or if there are none.</summary>
    public bool IsLocked() => actions.TrueForAll(static action => action.IsLocked());

    public bool IsDisabled() => actions.TrueForAll(static action => action.IsDisabled());

    /// <summary>Used for actions that the object doesn't offer.</summary>
    public void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled) => quickMenu.SetActionButtonEnabled(action, enabled);

    public void SetButtonHighlighted(int index, bool highlighted) => quickMenu.SetButtonHighlighted(index, highlighted);

    public void ShowButtonAsNew(int index, bool isNew) => quickMenu.ShowButtonAsNew(index, isNew);

    protected override void OnStart()
    {
        worldCamera = cameraName.Length > 0 ? GameObjectExtensions.Find<Camera>(cameraName) : UniqueGameObjects.GetWorldCamera();
        guiCamera = guiCameraName.Length > 0 ? GameObjectExtensions.Find<Camera>(guiCameraName) : UniqueGameObjects.GetGuiCamera();
        openSound = new AudioHandlerSoundGroup(openSoundName);
        quickMenu = quickMenuTemplate.Instantiate().Get<ScreenMenuBehaviour>()!;
        quickMenu.Object.Name = $"{Object.Name}-quickMenu";
        if (quickMenu is QuickMenuBehaviour radial && radial.ring != null)
        {
            radial.ringOffset = ringOffset;
            radial.ring.Get<NamedSpriteComponent>()!.SetSpriteWithName(ringSpriteName);
        }
        foreach (var action in actions)
            if (action.Enabled) quickMenu.AddButton(action);
        quickMenu.Object.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (hasOwnerObject && ownerObject == null)
        {
            HideQuickMenu();
            quickMenu.Object.SetActive(false); // its object is gone, so there is no closing animation
            hasOwnerObject = false;
        }
        if (!ShouldShowQuickMenu()) HideQuickMenu();
        if (quickMenuFollowParent) PlaceMenu();
    }

    protected override void OnDestroy()
    {
        if (quickMenu != null) quickMenu.Object.Destroy();
    }

    /// <summary>On the HUD's layer, the menu keeps its size when the player zooms.</summary>
    private void PlaceMenu()
    {
        if (!quickMenu.Object.ActiveSelf) return;
        var offset = GetQuickMenuOffset();
        var place = (GetObjectTransform().Shown + offset).ToVector2();
        if (onLayerGUI && worldCamera != null && guiCamera != null) place = guiCamera.ScreenToWorld(worldCamera.WorldToScreen(place));
        quickMenu.UpdatePosition(place);
        if (offset.Z != 0) quickMenu.UpdateZ(offset.Z);
    }
}

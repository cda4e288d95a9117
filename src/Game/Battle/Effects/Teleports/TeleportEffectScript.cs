using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// The effect of teleporting an object in or out: a white silhouette flashes over it in a column of light. At the peak of the flash
/// it raises an event, whose listener has to show or hide the object. Then the effect returns to its pool.
/// </summary>
public partial class TeleportEffectScript : Component, Poolable
{
    private const string RaysClip = "army_teleport_rays_in";

    // In frames of the light column.
    private const float FramesToSwitch = 10;
    private const float FramesAfterSwitch = 5;

    private const int BigScale = 2;

    [NameOf("sound")] public string teleportSoundName = "";

    /// <summary>Doubles the size of the light column for one use.</summary>
    [NotAuthored] public bool isBig;

    private readonly Material teleportMaterial = new("Teleport", Effect.Silhouette);

    private SpriteAnimator raysAnimator = null!;
    private Sprite whiteEffect = null!;
    private TeleportWhiteEffectScript whiteEffectScript = null!;
    private IAudiable teleportSound = null!;
    private Clip raysTeleportInClip = null!;

    private SceneObject? target;
    private PoolableGameObjectStructReference targetLife; // the pooled object to which the target belongs
    private LayerBehaviour? targetLayerBehaviour;
    private int delayCallTweenId;
    private Action flash = null!, @switch = null!, endSilhouette = null!, complete = null!;
    private bool withEffect = true;
    private bool showRays = true;

    /// <summary>Raised when the object has to be shown or hidden.</summary>
    public Event<TeleportEffectScript> EventTeleportEffectSwitch { get; } = new();

    public Event<TeleportEffectScript> EventTeleportEffectCompleted { get; } = new();

    public bool IsTeleporting { get; private set; }

    /// <summary>The color of the silhouette.</summary>
    public Color EffectColor { get; set; } = Color.White;

    /// <summary>Null after the target has returned to its pool, even if it is already used again.</summary>
    public SceneObject? GetEffectTarget() => targetLife.Reference == null ? null : target;

    /// <summary>The pooled object to which the target belongs; null after its current life.</summary>
    public SceneObject? GetTargetOwner() => targetLife.Reference;

    // The usual reactions to the event.
    public static void ShowTarget(TeleportEffectScript teleport) => SetTargetActive(teleport, true);

    public static void HideTarget(TeleportEffectScript teleport) => SetTargetActive(teleport, false);

    /// <summary>Returns the target to its pool.</summary>
    public static void ReleaseTarget(TeleportEffectScript teleport)
    {
        if (teleport.GetEffectTarget() is { Exists: true } target) PoolManager.ReturnToPoolOrDestroy(target);
    }

    /// <summary>Whether the object has a picture that can be teleported.</summary>
    public static bool CanBeBeamed(SceneObject target) => GetSource(target) != null;

    /// <summary>Sorts the effect by this layer component instead of the object's own.</summary>
    public void SetTargetLayerBehaviour(LayerBehaviour? layer) => targetLayerBehaviour = layer;

    public void SetRaysEnabled(bool enable) => showRays = enable;

    /// <summary>Without the effect, there is no light and no sound, but the events are still raised.</summary>
    public void TeleportIn(SceneObject target, float delay, bool withEffect)
    {
        this.withEffect = withEffect;
        Start(target, delay, withEffect);
    }

    public void TeleportOut(SceneObject target, float delay) => Start(target, delay, true);

    public virtual void DestroyTeleport() => PoolManager.ReturnToPoolOrDestroy(Object);

    public void OnPooled()
    {
        (IsTeleporting, isBig, showRays, withEffect) = (false, false, true, true);
        (target, targetLayerBehaviour) = (null, null);
        EffectColor = Color.White;
        raysAnimator.Stop(); // a clip that was broken off would end the next use
        SetPartsActive(false);
    }

    protected virtual void OnEventTeleportEffectCompleted() => EventTeleportEffectCompleted.Raise(this);

    protected virtual void OnEventTeleportEffectSwitch() => EventTeleportEffectSwitch.Raise(this);

    protected override void OnCreate()
    {
        raysAnimator = Object.Child("Rays")!.Get<SpriteAnimator>()!;
        whiteEffect = Object.Child("WhiteEffect")!.Get<Sprite>()!;
        whiteEffect.Material = teleportMaterial;
        whiteEffectScript = whiteEffect.Object.AddComponentIfNotExist<TeleportWhiteEffectScript>();
        (flash, @switch, endSilhouette, complete) = (Flash, Switch, EndSilhouette, EndLife);
        raysTeleportInClip = SpriteCache.Instance.GetAnimation(RaysClip);
        raysAnimator.Completed.Add((_, _) => Complete());
        teleportSound = new AudioHandlerSoundGroup(teleportSoundName);
        SetPartsActive(false);
    }

    protected override void OnDisable()
    {
        EventTeleportEffectSwitch.Clear();
        EventTeleportEffectCompleted.Clear();
    }

    private static void SetTargetActive(TeleportEffectScript teleport, bool active)
    {
        if (teleport.GetEffectTarget() is { Exists: true } target) target.SetActive(active);
    }

    private void SetPartsActive(bool active)
    {
        raysAnimator.Object.SetActive(active);
        whiteEffect.Object.SetActive(active);
    }
}

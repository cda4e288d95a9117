using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Makes the mercenary disappear and come back. While he is invisible, no one can aim at him, he sees farther, and he only uses the long
/// rifle.
/// </summary>
public sealed class HeroMercenaryPowerInvisibleControllerScript : Component
{
    public HeroMercenaryRangeAttackScript rangeAttackScript = null!;
    public HeroMercenaryShortRangeAttackBehaviour shortRangeAttackScript = null!;
    public Renderer meshRenderer = null!;
    public Material invisibleMaterial = null!;

    /// <summary>Shown at each change.</summary>
    public SceneObject invisibleRaysLayer = null!;

    // Shown while he is invisible.
    public SceneObject invisibleShadowLayer = null!;
    public SceneObject invisibleGlowLayer = null!;

    [NameOf("sound")] public string powerInvisibleSoundName = "";

    [NotAuthored] public float invisibleVisionRange;

    private TargetableBehaviour targetable = null!;
    private IAudiable sound = null!;
    private Material? defaultMaterial;
    private float originalVision;

    public bool IsInvisible { get; private set; }

    public void SetInvisible()
    {
        if (IsInvisible) return;
        (originalVision, targetable.visionRange) = (targetable.visionRange, invisibleVisionRange);
        Get<StruckFlashBehaviour>()?.Darken(); // otherwise he would keep the flash of a hit
        (defaultMaterial, meshRenderer.Material) = (meshRenderer.Material, invisibleMaterial);
        rangeAttackScript.SetInvisibleSettings();
        Change(invisible: true);
    }

    public void SetVisible()
    {
        if (!IsInvisible) return;
        targetable.visionRange = originalVision;
        meshRenderer.Material = defaultMaterial;
        rangeAttackScript.SetVisibleSettings();
        Change(invisible: false);
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        sound = new AudioHandlerSoundGroup(powerInvisibleSoundName);
    }

    private void Change(bool invisible)
    {
        IsInvisible = invisible;
        targetable.CanBeTarget = !invisible;
        shortRangeAttackScript.Enabled = !invisible;
        invisibleShadowLayer.SetActive(invisible);
        invisibleGlowLayer.SetActive(invisible);
        invisibleRaysLayer.SetActive(false); // restarts its clip
        invisibleRaysLayer.SetActive(true);
        sound.Play(Transform);
    }
}

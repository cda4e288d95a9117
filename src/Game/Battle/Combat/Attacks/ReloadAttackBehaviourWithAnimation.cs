using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Shows the unit reloading in the direction of its last shot: to the side, up or down.</summary>
public class ReloadAttackBehaviourWithAnimation : ReloadAttackBehaviour
{
    public SpriteAnimator? animator;
    [NameOf("clip")] public string reloadClipName = "";
    [NameOf("clip")] public string reloadUpClipName = "";
    [NameOf("clip")] public string reloadDownClipName = "";

    protected Clip? reloadClip, reloadUpClip, reloadDownClip;

    /// <summary>Sets different clips, for example for a different skin.</summary>
    public void Configure(string reloadClipName, string reloadUpClipName, string reloadDownClipName)
    {
        (this.reloadClipName, this.reloadUpClipName, this.reloadDownClipName) = (reloadClipName, reloadUpClipName, reloadDownClipName);
        FindClips();
    }

    public void SetReloadClip(Clip? clip) => reloadClip = clip;

    public override void ReloadStart(float angle)
    {
        if (animator != null && GetDirectionClip(angle) is { } clip) animator.Play(clip);
    }

    protected virtual Clip? GetDirectionClip(float angle) => angle switch
    {
        > 25 and <= 90 => reloadUpClip ?? reloadClip,
        >= 270 and <= 335 => reloadDownClip ?? reloadClip,
        _ => reloadClip,
    };

    protected virtual void SetAdditionalClips() { }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (animator == null) animator = Get<SpriteAnimator>();
        FindClips();
        SetAdditionalClips();
    }

    private void FindClips()
    {
        reloadClip = Find(reloadClipName);
        reloadUpClip = Find(reloadUpClipName);
        reloadDownClip = Find(reloadDownClipName);
    }

    protected static Clip? Find(string name) => name.Length > 0 ? SpriteCache.Instance.GetAnimation(name) : null;
}

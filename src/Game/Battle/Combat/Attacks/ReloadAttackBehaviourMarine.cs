using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Marines have two more reloading directions, between the side and up or down.</summary>
public sealed class ReloadAttackBehaviourMarine : ReloadAttackBehaviourWithAnimation
{
    [NameOf("clip")] public string reloadUpAngleClipName = "";
    [NameOf("clip")] public string reloadDownAngleClipName = "";

    private Clip? reloadUpAngleClip, reloadDownAngleClip;

    public void ConfigureAdditionalClips(string upAngleClipName, string downAngleClipName)
    {
        (reloadUpAngleClipName, reloadDownAngleClipName) = (upAngleClipName, downAngleClipName);
        SetAdditionalClips();
    }

    protected override void SetAdditionalClips()
    {
        reloadUpAngleClip = Find(reloadUpAngleClipName);
        reloadDownAngleClip = Find(reloadDownAngleClipName);
    }

    protected override Clip? GetDirectionClip(float angle) => angle switch
    {
        > 50 and <= 90 when reloadUpClip != null => reloadUpClip,
        >= 270 and <= 310 when reloadDownClip != null => reloadDownClip,
        > 20 and <= 50 when reloadUpAngleClip != null => reloadUpAngleClip,
        >= 310 and <= 340 when reloadDownAngleClip != null => reloadDownAngleClip,
        _ => reloadClip,
    };
}

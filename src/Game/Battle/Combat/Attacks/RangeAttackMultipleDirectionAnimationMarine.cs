using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Marines have two more directions, between the side and up or down.</summary>
public sealed class RangeAttackMultipleDirectionAnimationMarine : RangeAttackMultipleDirectionAnimationDelegate
{
    [NameOf("clip")] public string shootUpAngleClipName = "";
    [NameOf("clip")] public string shootDownAngleClipName = "";

    private Clip? shootUpAngleClip, shootDownAngleClip;

    public void ConfigureAdditionalClips(string upAngleName, string downAngleName)
    {
        (shootUpAngleClipName, shootDownAngleClipName) = (upAngleName, downAngleName);
        SetAdditionalClips();
    }

    public override Clip? GetDirectionClip(bool stanceActivated, Clip? clip, Vector2 direction) => GetMirroredAngle(direction) switch
    {
        > 54 and <= 90 when UpAttackAnimation != null => UpAttackAnimation,
        >= 270 and <= 306 when DownAttackAnimation != null => DownAttackAnimation,
        > 18 and <= 54 => shootUpAngleClip ?? clip,
        >= 306 and <= 342 => shootDownAngleClip ?? clip,
        _ => clip,
    };

    protected override void SetAdditionalClips()
    {
        Replace(ref shootUpAngleClip, shootUpAngleClipName);
        Replace(ref shootDownAngleClip, shootDownAngleClipName);
    }
}

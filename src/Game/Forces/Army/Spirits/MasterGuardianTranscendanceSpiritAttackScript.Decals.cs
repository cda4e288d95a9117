using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Army;

// The ring under the spirit, and the cracks after its attack.
public sealed partial class MasterGuardianTranscendanceSpiritAttackScript
{
    private const float AfterCharge = 0.2f;
    private const float BlowSeconds = 0.466f, BlowFadeSeconds = 0.35f;

    public Sprite chargeDecal = null!;
    public Transform crackDecalsPosition = null!;
    public List<ParticleConfigurationAsset> crackDecals = [];

    /// <summary>The ring contracts and gets brighter.</summary>
    private void ShowCharge(float seconds)
    {
        HideDecal();
        Tween.Scale(chargeDecal.Object, 0.1f, seconds).From(Vector3.One).Ease(Easing.QuadIn);
        Tween.Alpha(chargeDecal.Object, 0.75f, seconds).From(0).Ease(Easing.QuadIn);
    }

    private void ShowBlow()
    {
        HideDecal();
        chargeDecal.Alpha = 1;
        Tween.Scale(chargeDecal.Object, 1, BlowSeconds).From(new Vector3(0.5f)).Ease(Easing.QuintOut);
        Tween.Alpha(chargeDecal.Object, 0, BlowFadeSeconds).Delay(BlowSeconds - BlowFadeSeconds);
        var place = crackDecalsPosition.Position with { Z = 0 };
        foreach (var crack in crackDecals) ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, crack);
    }

    private void HideDecal()
    {
        Work.Cancel(chargeDecal.Object);
        chargeDecal.Alpha = 0;
    }
}

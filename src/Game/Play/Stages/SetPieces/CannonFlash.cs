using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The flash of the great cannon, where it fires and where it hits. The ground shakes with it.</summary>
internal static class CannonFlash
{
    [NameOf("sprite")] private const string Picture = "special_army_cannon_flash";

    private const float Time = 0.25f; // seconds

    public static void Show(Vector3 place, float size, ShakeCameraParameters shake)
    {
        var flash = ParticleSystem.Instance.Spawn();
        if (flash == null || flash.sprite == null) return;
        if (flash.layerScript != null) flash.layerScript.SetLayer(Layer.LayerName.Hud);
        flash.Transform.Place(place);
        flash.sprite.SetSprite(SpriteCache.Instance.GetSprite(Picture));
        flash.sprite.Alpha = 0;
        flash.TimeToLive = Time;
        flash.Transform.LocalScale = new Vector3(size, size, 1);
        Tween.Alpha(flash.Object, 1, Time / 2).Ease(Easing.QuadIn).PingPong(1);
        shake.Shake(place);
    }
}

using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Fills a bar by the main player's energy, a little behind it.</summary>
public class EnergyBarEngineUIImageScript : Component
{
    public Image bar = null!;
    public float tweenSpeed = 3;

    private PlayerResources? player;

    protected override void OnStart() => player = PlayerResources.OfMainPlayer();

    protected override void OnLateFrame()
    {
        if (!Exists(player)) return;
        var share = player.TotalEnergy > 0 ? player.CurrentEnergy / player.TotalEnergy : 0;
        bar.SetShare(float.Lerp(bar.GetShare(), share, Math.Min(tweenSpeed * Time.Delta, 1)));
    }
}

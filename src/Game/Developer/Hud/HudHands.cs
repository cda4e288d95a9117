using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>A click on the battlefield selects what is there. The keys 1 to 6 press the buttons of its ring.</summary>
internal sealed class HudHands : TouchBehaviour
{
    private const float Reach = 50;

    private static readonly Key[] buttonKeys = [Key.Alpha1, Key.Alpha2, Key.Alpha3, Key.Alpha4, Key.Alpha5, Key.Alpha6];

    public Camera camera = null!;
    public GameBackgroundTouchBehaviour selection = null!;

    private readonly List<TrialSite> sites = [];
    private readonly List<QuickMenuManagerBehaviour> menus = [];

    public override bool BeginTouch(KelvTouch touch) => !Pointers.IsOverInterface();

    public override void EndTouch(KelvTouch touch)
    {
        var place = camera.ScreenToWorld(touch.position);
        Select(sites.Find(site => Vector2.Distance(site.Transform.Position.ToVector2(), place) < Reach));
    }

    protected override void OnStart()
    {
        SceneObject.FindAll(sites);
        SceneObject.FindAll(menus);
        foreach (var menu in menus) menu.EventShow.Add(static shown => ((QuickMenuBehaviour)shown.QuickMenu).ConfigureHotkeyTooltips(0));
    }

    protected override void OnFrame()
    {
        var open = menus.Find(static menu => menu.IsShowing());
        if (open == null) return;
        for (var i = 0; i < buttonKeys.Length; i++)
            if (Input.Pressed(buttonKeys[i])) open.QuickMenu.ExecuteButtonAction(i);
    }

    private void Select(TrialSite? site)
    {
        if (site == null || selection.IsSelectedObject(site.Object)) selection.UnselectObject();
        else selection.SetSelected(site.Object);
    }
}

using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The hero's picture has its own pack, which is loaded when he is first displayed.</summary>
public sealed class HeroRoomPortraitGroupScriptImp : HeroRoomPortraitGroupScript
{
    public PackedPicture portrait = null!;

    [Authored] private SceneObject? _flashEffectObject;

    private HeroroomViewData? _heroViewData;
    private string shown = "";

    public override void LoadPortraitData() => _heroViewData = SharedViewDataScript.GetViewData(heroKey);

    public override void ShowPortrait()
    {
        if (_heroViewData is not { heroPortrait: var picture }) return;
        if (picture != shown) portrait.Show(picture);
        shown = picture;
        ShowFlashEffect(extended: false);
    }

    public override void SelectHero() => ShowFlashEffect(extended: true);

    public void ShowFlashEffect(bool extended)
    {
        if (_flashEffectObject == null) return;
        var flash = _flashEffectObject.Get<IFlashEffect>();
        if (!Exists(flash)) return;
        if (extended) flash.FlashExtended();
        else flash.Flash();
    }
}

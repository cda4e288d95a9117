using Quellmarch.Engine.Interface;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class InterfacePictureTests
{
    private static readonly Dictionary<string, Picture> pictures = PictureSources.All.SelectMany(static source => source.Pictures())
        .Where(static picture => picture.Sheet is "interface" or "icons" or "portraits").ToDictionary(static picture => picture.Name);

    [Theory]
    [InlineData("gui_notification_assets_0005 gui_notification_assets_0006 quickmenu_back_circle quickmenu_icons_0001 quickmenu_icons_0003 quickmenu_icons_0010 quickmenu_icons_main_0002 quickmenu_icons_main_0005")]
    [InlineData("quickmenu_units_icons_0001 quickmenu_units_icons_0009 quickmenu_deploy_0007 quickmenu_deploy_0009 quickmenu_deploy_0021 quickmenu_deploy_0029 quickmenu_deploy_0030 quickmenu_deploy_0031")]
    [InlineData("quickmenu_deploy_0032 quickmenu_deploy_0033 quickmenu_deploy_0034 quickmenu_deploy_0035 quickmenu_deploy_0036 quickmenu_deploy_0037 quickmenu_deploy_0038 quickmenu_deploy_0039")]
    [InlineData("quickmenu_deploy_0040 quickmenu_deploy_0045 quickmenu_deploy_0049 quickmenu_deploy_0050 quickmenu_deploy_0051 quickmenu_deploy_0053 quickmenu_deploy_0054 quickmenu_deploy_0055")]
    public void Sprites_that_the_game_asks_for_are_drawn(string names) => Assert.All(names.Split(' '), static name => Assert.Contains(name, pictures.Keys));

    [Fact]
    public void The_kit_has_every_picture_of_the_widgets()
    {
        var states = Enum.GetValues<WidgetState>();
        string[] names =
        [
            SkinNames.Panel, SkinNames.TitledPanel, SkinNames.Well, SkinNames.Groove, SkinNames.Shade, SkinNames.ScrollThumb,
            .. Enum.GetValues<Tone>()
                .SelectMany(tone => states.SelectMany(state => (string[])[SkinNames.Button(tone, state), SkinNames.Disc(tone, state), SkinNames.Bar(tone)]))
        ];
        Assert.All(names, static name => Assert.Contains(name, pictures.Keys));
    }

    /// <summary>Widgets cut a stretched picture at fixed distances from its edges, so the painted area must extend to them.</summary>
    [Fact]
    public void Pictures_that_stretch_have_no_empty_margins()
    {
        string[] stretched =
            [SkinNames.Panel, SkinNames.TitledPanel, SkinNames.Well, SkinNames.Groove, SkinNames.Bar(Tone.Red), SkinNames.Button(Tone.Red, WidgetState.Normal)];
        Assert.All(stretched, static name =>
        {
            var picture = pictures[name];
            var reach = ContactSheet.Reach(picture, alpha: 1);
            Assert.Equal((picture.Width, picture.Height), ((int)reach.Width, (int)reach.Height));
        });
    }

    /// <summary>Their art is text, so drawing it reveals mistakes in the notation.</summary>
    [Fact]
    public void All_icons_can_be_drawn() => Assert.All(pictures.Values, static picture => Assert.True(ContactSheet.Reach(picture).Width > 3, picture.Name));
}

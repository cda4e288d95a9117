using System.IO;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Services;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Loads a background picture from an artist's computer and places it below a squad, so that the artist can see it in the game immediately.
/// </summary>
internal sealed class LoadBackgroundDynamicTestSceneScript : Component
{
    private const string backgroundSpriteName = "StageForTesting";
    internal const string urlServerKey = "Quellmarch.UrlServerTests", imageNameKey = "Quellmarch.DynamicBackgroundTest.ImageName";
    private const float PixelsPerUnit = 2;

    public Sprite testSprite2dObject = null!;
    public TextField serverUrlField = null!, imageNameField = null!;

    /// <summary>The buttons that load the picture, show the HUD and hide it.</summary>
    public Button load = null!, show = null!, hide = null!;

    /// <summary>The initial values. They can be edited.</summary>
    public string usualServer = "", usualImage = "Terrain_2/test_level.png";

    private SpriteCollection? spritesheet;

    private static UserSettings Settings => GameManager.GetInstance().UserSettings;

    public string GetUrlImageFile() => $"{serverUrlField.Text}/{imageNameField.Text}";

    /// <summary>The old picture stays until the new one is completely loaded.</summary>
    public void LoadRemoteBackground()
    {
        var address = GetUrlImageFile();
        ServerRequests.Send(this, () => new ServerClient().Ask(address, mostBytes: ServerClient.MostPictureBytes), ShowPicture,
            static reason => Log.Warning($"The ground can't be loaded: {reason}"));
    }

    protected override void OnCreate()
    {
        PoolManager.poolingEnabled = false;
        Remember(serverUrlField, urlServerKey, usualServer);
        Remember(imageNameField, imageNameKey, usualImage);
        load.Clicked.Add(LoadRemoteBackground);
        show.Clicked.Add(static () =>
        {
            UniqueGameObjects.GetGameHud()?.Show();
        });
        hide.Clicked.Add(static () =>
        {
            UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        });
    }

    protected override void OnStart() => GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, Vector2.Zero) { rallyPoint = new(0, -10) });

    protected override void OnDestroy() => Forget();

    private void Remember(TextField field, string key, string usual)
    {
        field.Text = Settings.LoadStringValue(key, usual);
        field.Ended.Add(text => Settings.SaveStringValue(key, text));
    }

    private SpriteCollection ShowPicture(ServerAnswer answer)
    {
        using var content = new MemoryStream(answer.Content);
        var texture = Texture.FromStream(backgroundSpriteName, content, Screen.MaxTextureSize);
        Forget();
        var size = new Vector2(texture.Width, texture.Height) / PixelsPerUnit;
        var area = new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y);
        var whole = new SpriteDefinition(backgroundSpriteName, area, area, [new(0, 1), new(1, 1), new(1, 0), new(0, 0)]);
        spritesheet = new SpriteCollection(backgroundSpriteName, texture, [whole]);
        SpriteCache.Instance.LoadSpriteSheet(spritesheet);
        testSprite2dObject.SetSprite(SpriteCache.Instance.GetSprite(backgroundSpriteName));
        var scroll = UniqueGameObjects.GetScrollManager();
        if (scroll != null) scroll.SetCameraBounds(new Bounds(testSprite2dObject.Transform.Position, new Vector3(size, 0)), updateZoom: true);
        return spritesheet;
    }

    private void Forget()
    {
        if (spritesheet == null) return;
        SpriteCache.Instance.UnloadSpriteSheet(spritesheet);
        spritesheet.Unload();
        spritesheet = null;
    }
}

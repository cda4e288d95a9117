using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>One camera collects everything that has ever been seen. The other one shows that picture, with the current view on top.</summary>
internal sealed class TestFogOfWarTexture2dOptimization2CamerasScript : FogTrialTextures
{
    [NameOf("object")] private const string Main = "MainQuad", First = "TextureA", SeenByCamera = "TextureA2", Second = "TextureB";
    [NameOf("object")] private const string Gathering = "PreviousVisionCamera", Looking = "CurrentVisionCamera";

    protected override void OnStart()
    {
        Show(Main, renderTextures[1]);
        Show(First, renderTextures[0]);
        Show(SeenByCamera, renderTextures[0]);
        Show(Second, renderTextures[1]);
        FindCamera(Gathering).Target = renderTextures[0];
        FindCamera(Looking).Target = renderTextures[1];
    }
}

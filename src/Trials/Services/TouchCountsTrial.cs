/*
 * Points TouchAnalizer at a local server for the duration of the scene and adds buttons that
 * upload its counts or reset them.
 */
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>The counts of all drags, sent to a local server.</summary>
internal sealed class TouchCountsTrial : BaseTestSceneScript
{
    private TestServer server = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        server = new TestServer();
        TouchAnalizer.serverUrl = $"{server.Address}store/";
        TouchAnalizer.Reset();
    }

    protected override void OnDestroy()
    {
        // The address is static and would outlast the scene, still naming a server that is closed.
        TouchAnalizer.serverUrl = "";
        server.Dispose();
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("Send the counts", static _ => TouchAnalizer.UploadData());
        panel.AddButton("Count anew", static _ => TouchAnalizer.Reset());
    }
}

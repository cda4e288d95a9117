namespace Quellmarch.Toolbox;

/// <summary>Reports that the system is low on memory.</summary>
public sealed class MemoryWarningManager : Component
{
    public Toast? toast;

    private int receivedMemoryWarnings;

    public Event EventMemoryWarning { get; } = new();

    /// <summary>Called by the host program.</summary>
    public void ReceivedMemoryWarning()
    {
        receivedMemoryWarnings++;
        if (EngineLog.IsLogEnabled)
        {
            EngineLog.Log("Received memory warning in Engine application");
            if (toast != null) toast.ShowMessage($"Received memory warning number {receivedMemoryWarnings}");
        }
        EventMemoryWarning.Raise();
    }

    protected override void OnCreate() => Object.KeepAcrossScenes();
}

using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

public interface ConfirmProvider : IEngineObject
{
    ConfirmDialogScript GetGenericConfirmDialog();
}

/// <summary>Shows one question at a time for a whole screen, always with the same dialog.</summary>
public sealed class ConfirmProviderScript : Component, ConfirmProvider
{
    public Template confirmDialogTemplate = null!;

    private ConfirmDialogScript confirmDialog = null!;

    public ConfirmDialogScript GetGenericConfirmDialog()
    {
        confirmDialog.Object.SetActive(true);
        return confirmDialog;
    }

    protected override void OnCreate()
    {
        var made = confirmDialogTemplate.Instantiate();
        confirmDialog = made.GetInChildren<ConfirmDialogScript>()!;
        made.SetActive(false);
    }
}

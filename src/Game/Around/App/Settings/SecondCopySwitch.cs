using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Lets players keep a backup of their savegame, or stop doing so.</summary>
public sealed class SecondCopySwitch : Component
{
    public Toggle toggle = null!;
    public Template messageDialogTemplate = null!, confirmDialogTemplate = null!;

    private static RemoteSavegameService Copies => GameManager.GetInstance().RemoteSavegameService;

    protected override void OnCreate() => toggle.Changed.Add(Switch);

    protected override void OnEnable() => toggle.IsOn = Copies.IsActive();

    private void Switch(bool isWanted)
    {
        if (!isWanted)
        {
            toggle.IsOn = true; // until the player has confirmed
            MessageDialogFactory.ShowDisableRemoteSavegameServiceWarning(confirmDialogTemplate, _ => End(), null, static dialog => dialog.Object.Destroy());
            return;
        }
        if (!Copies.IsAvailable())
        {
            toggle.IsOn = false;
            MessageDialogFactory.ShowRemoteServiceErrorMessage(messageDialogTemplate);
            return;
        }
        Copies.SetActive(true);
        MessageDialogFactory.ShowRemoteServiceMessage(messageDialogTemplate, showExtra: true, null);
        GameManager.GetInstance().RemoteSaveSynchronizer?.Synchronize();
    }

    private void End()
    {
        Copies.SetActive(false);
        toggle.IsOn = false;
    }
}

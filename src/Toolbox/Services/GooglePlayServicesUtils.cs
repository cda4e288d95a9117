using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

public static class GooglePlayServicesUtils
{
    /// <summary>
    /// Signs the player in, which also enables the backup of the savegame. The caller has to run this routine; without templates it
    /// displays nothing.
    /// </summary>
    /// <param name="operationTemplate">Covers the screen while it runs.</param>
    /// <param name="messageTemplate">Reports a failure.</param>
    public static IEnumerator<Wait> SocialManagerAutoLoginRoutine(GameManager gameManager, Template? operationTemplate, Template? messageTemplate)
    {
        if (gameManager.GetSocialManager().IsAuthenticated()) yield break;
        var patience = operationTemplate?.Instantiate();
        var login = gameManager.GetSocialManager().Login();
        while (login.State == FutureState.Processing) yield return Wait.Frame;
        if (patience != null) patience.Destroy();
        if (login.GetResult())
        {
            gameManager.RemoteSavegameService.SetActive(true);
            gameManager.RemoteSaveSynchronizer?.Synchronize();
            yield break;
        }
        if (messageTemplate != null) MessageDialogFactory.ShowRemoteServiceErrorMessage(messageTemplate);
        Log.Warning("Failed to activate cloud save.");
    }
}

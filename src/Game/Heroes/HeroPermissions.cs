namespace Quellmarch.Heroes;

/// <summary>What a stage lets a hero do, whoever asks for it: his panel, his ring or a key.</summary>
public sealed class HeroPermissions
{
    private readonly HashSet<int> allowedPowers = []; // while the others are forbidden
    private bool arePowersForbidden, mustStay, mustStayForGood;

    public bool MayGoHome => !mustStay && !mustStayForGood;

    public bool MayUse(int power) => !arePowersForbidden || allowedPowers.Contains(power);

    public void AllowPowers() => arePowersForbidden = false;

    public void AllowPower(int power) => allowedPowers.Add(power);

    public void ForbidPowers()
    {
        arePowersForbidden = true;
        allowedPowers.Clear();
    }

    public void AllowRecall() => mustStay = false;

    public void ForbidRecall() => mustStay = true;

    /// <summary>Whatever allows it later.</summary>
    public void ForbidRecallForGood() => mustStayForGood = true;
}

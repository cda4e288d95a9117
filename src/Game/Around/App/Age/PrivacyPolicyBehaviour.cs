namespace Quellmarch.App;

/// <summary>Leads to the edition's privacy policy.</summary>
public sealed class PrivacyPolicyBehaviour : EditionPageButton
{
    protected override string Address => Edition.privacyPolicy;
}

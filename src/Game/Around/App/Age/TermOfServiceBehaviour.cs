namespace Quellmarch.App;

/// <summary>Leads to the edition's terms of service.</summary>
public sealed class TermOfServiceBehaviour : EditionPageButton
{
    protected override string Address => Edition.termOfService;
}

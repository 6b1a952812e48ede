namespace Modules.General;

/// <summary>How a request for an advertisement ended. Only success earns a reward.</summary>
public enum AdActionResultType
{
    Error = 0,
    Success = 1,
    Skip = 2,
    NoInternet = 3,
    NotAvailable = 4,
}

using Kvor.Services;
using Modules.General;

namespace Kvor.Tuning;

/// <summary>The tester's values beside those of the remote tests.</summary>
public sealed class UaAbResolver(IUaService uaService, IAbTestService abTestService)
{
    private readonly IUaService uaService = uaService;
    private readonly IAbTestService abTestService = abTestService;
}

namespace Quellan.Pipes;

/// <summary>The free end of a hose, or a socket that takes one.</summary>
public class HoseConnector : BaseConnector;

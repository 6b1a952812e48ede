namespace Modules.General;

/// <summary>Time that the player cannot change by his own clock.</summary>
public interface IServerTimeChecker
{
    /// <summary>Never earlier than the last time that a server has confirmed, in this run or an earlier one.</summary>
    DateTime CheckedDate { get; }

    /// <summary>The computer's clock, set right by the server's last answer.</summary>
    DateTime RealUtcTime { get; }
}

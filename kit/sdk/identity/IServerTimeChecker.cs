namespace Modules.General;

/// <summary>Times that the player cannot move by his own clock.</summary>
public interface IServerTimeChecker
{
    /// <summary>Never earlier than the last time that a server has confirmed, in this run or an earlier one.</summary>
    DateTime CheckedDate { get; }

    /// <summary>The computer's clock, set right by the server's last answer.</summary>
    DateTime RealUtcTime { get; }
}

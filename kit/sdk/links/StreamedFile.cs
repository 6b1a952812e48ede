using System.Text;

namespace Modules.General;

/// <summary>A file of this machine that is being read beside the game. Its address may begin with "jar:" and "file://".</summary>
public sealed class StreamedFile
{
    private const string Jar = "jar:";
    private const string Scheme = "file://";

    private readonly Task<byte[]> reading;

    public StreamedFile(string address)
    {
        string path = address.StartsWith(Jar, StringComparison.Ordinal) ? address[Jar.Length..] : address;
        path = path.StartsWith(Scheme, StringComparison.Ordinal) ? path[Scheme.Length..] : path;
        reading = Beside.Run(() => File.ReadAllBytes(path));
    }

    public bool IsDone => reading.IsCompleted;

    /// <summary>Why it cannot be read; nothing while it is read, and where all is well.</summary>
    public string? Error => reading.Exception?.InnerException?.Message;

    /// <summary>Nothing before it is done.</summary>
    public byte[] Bytes => reading.IsCompletedSuccessfully ? reading.Result : [];

    public string Text
    {
        get
        {
            using var reader = new StreamReader(new MemoryStream(Bytes), Encoding.UTF8);
            return reader.ReadToEnd();
        }
    }

    /// <summary>Holds the caller until it is done.</summary>
    public void Wait()
    {
        while (!IsDone)
            Thread.Sleep(1);
    }
}

namespace Engine;

/// <summary>
/// Plays a film into a texture, on real time. The next picture is read beside the game while one is shown;
/// where the computer is too slow for that, the film is slower and leaves nothing out.
/// </summary>
public sealed class FilmPlayer : Component
{
    private Task<(Film Film, ColorBytes[] First)>? opening;
    private Film? film;

    /// <summary>What comes after the picture that is seen.</summary>
    private ColorBytes[] next = [];
    private Task<bool>? reading;
    private float left;
    private bool isOver;

    /// <summary>Its first picture can be shown.</summary>
    public event Action? Prepared;

    /// <summary>The last picture is over. One that loops begins again.</summary>
    public event Action? Ended;

    /// <summary>It cannot be played, and why.</summary>
    public event Action<string>? Failed;

    [field: Authored] public bool Loops { get; set; }

    public Texture? Texture { get; private set; }

    public bool IsPrepared => film is not null;

    public bool IsPlaying { get; private set; }

    /// <summary>The number of the picture that is seen.</summary>
    public int Picture { get; private set; }

    public int Count => film?.Count ?? 0;

    /// <summary>Puts away what was there, and opens another film.</summary>
    public void Prepare(string path)
    {
        Stop();
        opening = Beside.Run(() => Open(path));
    }

    /// <summary>A film that is over begins anew.</summary>
    public void Play() => IsPlaying = IsPrepared;

    public void Pause() => IsPlaying = false;

    /// <summary>Puts the film away; its last picture can still be shown.</summary>
    public void Stop()
    {
        opening?.ContinueWith(static opened => opened.Result.Film.Dispose(), CancellationToken.None, TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
        if (film is { } old)
            reading?.ContinueWith(_ => old.Dispose(), TaskScheduler.Default);
        (opening, film, reading) = (null, null, null);
        (IsPlaying, isOver, Picture, left) = (false, false, 0, 0);
    }

    protected internal override void Update()
    {
        if (opening is { IsCompleted: true })
            Take(opening);
        if (!IsPlaying || (left -= Time.UnscaledFrame) > 0)
            return;
        if (Picture == Count - 1 && !isOver)
        {
            isOver = true;
            IsPlaying = Loops;
            Ended.Raise();
        }
        if (IsPlaying && reading is { IsCompleted: true })
            Turn(reading);
    }

    protected internal override void Destroyed()
    {
        Stop();
        Texture?.Unload();
    }

    private static (Film, ColorBytes[]) Open(string path)
    {
        var film = Film.Open(File.ReadAllBytes(path)) ?? throw new InvalidDataException("There are no moving pictures in the file.");
        var first = new ColorBytes[film.Width * film.Height];
        return film.Read(0, first) ? (film, first) : throw new InvalidDataException("The film is damaged.");
    }

    private void Take(Task<(Film Film, ColorBytes[] First)> opened)
    {
        opening = null;
        if (!opened.IsCompletedSuccessfully)
        {
            Fail(opened.Exception!.InnerException!.Message);
            return;
        }
        (film, next) = opened.Result;
        Texture?.Unload();
        Texture = new Texture(film.Width, film.Height, [.. next]);
        left = film.Seconds(0);
        ReadNext();
        Prepared.Raise();
    }

    private void Turn(Task<bool> read)
    {
        if (!read.IsCompletedSuccessfully || !read.Result)
        {
            Fail("The film is damaged.");
            return;
        }
        next.CopyTo(Texture!.Pixels!, 0);
        Texture.Changed();
        Picture = (Picture + 1) % Count;
        isOver = false;
        // A late picture is not followed by a hurried one.
        left = Math.Max(0, left + film!.Seconds(Picture));
        ReadNext();
    }

    private void ReadNext()
    {
        var (from, picture, into) = (film!, (Picture + 1) % Count, next);
        reading = Beside.Run(() => from.Read(picture, into));
    }

    private void Fail(string reason)
    {
        Stop();
        Failed.Raise(reason);
    }
}

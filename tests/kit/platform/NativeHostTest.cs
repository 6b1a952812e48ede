using Modules.Corvex.Java;
using Modules.General;

namespace Tests.Kit;

/// <summary>Calls to the native side, and what comes back.</summary>
public sealed class NativeHostTest : EngineTest
{
    private sealed class Library(NativeHost host)
    {
        public Thread? Caller { get; private set; }

        public string Join(string[] words, int count)
        {
            Caller = Thread.CurrentThread;
            return string.Join('+', words.Take(count));
        }

        public void AskOne(JavaProxy callback) => host.Report(callback, new object[] { new[] { "a", "b" } });

        public void Fail() => throw new TimeoutException("broken");
    }

    private sealed class Module;

    private static Library Register()
    {
        NativeHost.Start();
        var library = new Library(NativeHost.Current!);
        NativeHost.Current!.Register("com.zorllibset.Module.Module", library);
        return library;
    }

    private static void Wait(Func<bool> until) => Assert.True(SpinWait.SpinUntil(until, 5000));

    [Fact]
    public void Calls_run_where_they_are_made_and_answers_come_on_the_hosts_thread()
    {
        var library = Register();
        Assert.Equal("x+y", ZorlAndroidJavaSingletone<Module>.CallStatic<string>("Join", new[] { "x", "y", "z" }, 2));
        Assert.Same(Thread.CurrentThread, library.Caller);
        Assert.Equal("broken", Assert.Throws<TimeoutException>(() => ZorlAndroidJavaSingletone<Module>.CallStatic("Fail")).Message);
        Assert.Throws<TypeLoadException>(() => ZorlAndroidJavaSingletone<NativeHostTest>.CallStatic("Anything"));

        // A list of texts is one argument, and is not spread over several.
        Thread? answering = null;
        string[]? got = null;
        ZorlAndroidJavaSingletone<Module>.CallStatic("AskOne", ZorlAndroidJavaCallback.ProxyCallback((string[] texts) => (got, answering) = (texts, Thread.CurrentThread), -1));
        Assert.NotNull(Scheduler.InstanceIfExist);
        Wait(() => answering is not null);
        Assert.Equal(["a", "b"], got!);
        Assert.NotSame(Thread.CurrentThread, answering);

        // With a time it is the main thread's, in a frame.
        answering = null;
        ZorlAndroidJavaSingletone<Module>.CallStatic("AskOne", ZorlAndroidJavaCallback.ProxyCallback((string[] _) => answering = Thread.CurrentThread, 0));
        FramesUntil(() => answering is not null);
        Assert.Same(Thread.CurrentThread, answering);
    }

    [Fact]
    public void All_who_hang_on_a_callback_hear_the_answer()
    {
        List<int> heard = [];
        Action<int> callback = heard.Add;
        ZorlAndroidJavaCallback.ProxyCallback(callback + heard.Add, -1).Invoke("OnCallback", [7]);
        Assert.Equal([7, 7], heard);
    }

    private sealed class Phone : IJavaRuntime
    {
        public List<string> Calls { get; } = [];

        public object? CallStatic(string className, string methodName, object?[] arguments)
        {
            Calls.Add(methodName);
            return methodName == "Fail" ? throw new TimeoutException() : null;
        }

        public void AttachCurrentThread() => Calls.Add("attach");

        public void DetachCurrentThread() => Calls.Add("detach");
    }

    [Fact]
    public void Another_thread_is_attached_for_the_whole_of_its_outermost_call()
    {
        var phone = new Phone();
        JavaRuntime.Current = phone;
        ThreadDispatcher.Initialize();
        ZorlAndroidJavaSingletone<Library>.CallStatic("here");
        var worker = new Thread(() =>
        {
            ZorlAndroidJavaSingletone<Module>.CallStatic("first");
            Assert.Throws<TimeoutException>(() => ZorlAndroidJavaSingletone<Module>.CallStatic("Fail"));
        });
        worker.Start();
        worker.Join();
        Assert.Equal(["here", "attach", "first", "detach", "attach", "Fail", "detach"], phone.Calls);
    }

    [Fact]
    public void Changes_of_the_network_are_told_once()
    {
        Network.Pretended = false;
        List<NetworkStatus> heard = [];
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += heard.Add;
        Assert.Equal(NetworkStatus.NotReachable, ReachabilityHandler.Instance.NetworkStatus);
        Network.Pretended = false;
        Network.Pretended = true;
        Wait(() => heard.Count > 0);
        Network.Pretended = true;
        Network.Pretended = false;
        Wait(() => heard.Count > 1);
        Assert.Equal([NetworkStatus.ReachableViaWiFi, NetworkStatus.NotReachable], heard);
    }

    [Fact]
    public void Going_out_of_sight_is_heard_at_once_and_coming_back_in_the_next_frame()
    {
        List<bool> heard = [];
        ZorlActivity.OnChangeVisibleState += heard.Add;
        Application.ReportBackground(true);
        Frame();
        Assert.Equal([false], heard);
        Application.ReportBackground(false);
        Frames(2);
        Assert.Equal([false, true], heard);
        Application.End();
        Assert.Equal([false, true, false], heard);
    }

    [Fact]
    public void An_answer_comes_once_and_never_later_than_two_seconds()
    {
        List<string> heard = [];
        var late = new Answer<string>(heard.Add, "nobody");
        var early = new Answer<string>(heard.Add, "nobody");
        early.Give("yes");
        early.Give("again");
        Frames(2, 0.9);
        Assert.Equal(["yes"], heard);
        Frames(2, 0.9);
        late.Give("late");
        Assert.Equal(["yes", "nobody"], heard);
    }
}

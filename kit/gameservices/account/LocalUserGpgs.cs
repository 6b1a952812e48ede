using Modules.Corvex.Java;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>A player as the native side tells of him.</summary>
public record struct NativeUserProfile(string id, string name, string displayName, string title, string iconImageUri, string hiResImageUri);

public class UserProfileGpgs : IUserProfileGpgs
{
    public string userName { get; protected set; } = "";

    public string id { get; protected set; } = "";

    public bool isFriend => false;

    public UserState state => UserState.Online;

    public Texture? image => null;
}

/// <summary>Whoever plays here, once he has signed in.</summary>
public sealed class LocalUserGpgs : UserProfileGpgs, ILocalUserGpgs
{
    private static JavaClass? localUserClass;

    static LocalUserGpgs() => Runtime.AlsoReset(static () => localUserClass = null);

    /// <summary>Asked each time: he may have signed out elsewhere.</summary>
    public bool authenticated => LocalUserClass.CallStatic<bool>("ZorlLocalUserGPGSIsAuthenticated");

    public bool underage => LocalUserClass.CallStatic<bool>("ZorlLocalUserGPGSIsUnderage");

    public IUserProfile[] friends => throw new NotImplementedException("The service tells nothing of friends.");

    private static JavaClass LocalUserClass
    {
        get
        {
            NativeHost.Start();
            return localUserClass ??= new JavaClass("com.zorllibset.ZorlSocialGPGS.ZorlLocalUserGPGS");
        }
    }

    /// <param name="callback">Called on the native side's thread.</param>
    public void Authenticate(Action<bool>? callback) =>
        LocalUserClass.CallStatic(
            "ZorlLocalUserGPGSAuthenticate",
            ZorlAndroidJavaCallback.ProxyCallback(
                (bool isSuccess) =>
                {
                    if (isSuccess)
                        ReadProfile();
                    callback?.Invoke(isSuccess);
                },
                -1
            )
        );

    public void Authenticate(Action<bool, string>? callback) => throw new NotImplementedException("The service gives no reasons.");

    public void LoadFriends(Action<bool>? callback) => throw new NotImplementedException("The service tells nothing of friends.");

    /// <summary>A profile that cannot be read leaves him signed in, under the name that he had.</summary>
    private void ReadProfile()
    {
        if (NativeText.Read<NativeUserProfile?>(LocalUserClass.CallStatic<string>("ZorlLocalUserGPGSGetCurrentPlayerJSON")) is { } profile)
            (userName, id) = (profile.displayName ?? "", profile.id ?? "");
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Modules.General;

#pragma warning disable CA5350, CA5351 // Ids that are stored already were made so.

/// <summary>Digests as text, of words or bytes with a salt behind them. They make ids, and protect nothing.</summary>
public static class HashUtilities
{
    public static string Md5Hash(string textData, string? salt = null) => Md5Hash(Encoding.UTF8.GetBytes(textData), salt);

    public static string Md5Hash(byte[] byteData, string? salt = null)
    {
        using var md5 = MD5.Create();
        return Hash(byteData, salt, md5);
    }

    public static string Sha1Hash(string textData, string? salt = null) => Sha1Hash(Encoding.UTF8.GetBytes(textData), salt);

    public static string Sha1Hash(byte[] byteData, string? salt = null)
    {
        using var sha1 = SHA1.Create();
        return Hash(byteData, salt, sha1);
    }

    public static string Hash(string textData, string? salt, HashAlgorithm algorithm) => Hash(Encoding.UTF8.GetBytes(textData), salt, algorithm);

    /// <summary>Two lower-case digits for each byte.</summary>
    public static string Hash(byte[] byteData, string? salt, HashAlgorithm algorithm) =>
        Convert.ToHexStringLower(algorithm.ComputeHash(string.IsNullOrEmpty(salt) ? byteData : [.. byteData, .. Encoding.UTF8.GetBytes(salt)]));

    /// <summary>A signature over a text, in Base64.</summary>
    public static string SHA256HMAC(string textData, string key) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(textData)));
}

namespace Kvor.Services;

/// <summary>Encrypts amounts in the player's file.</summary>
public interface IIntCipher
{
    int Encrypt(int source);

    int Decrypt(int encrypted);
}

/// <summary>Writes amounts as they are.</summary>
public sealed class DummyIntCipher : IIntCipher
{
    public int Encrypt(int source) => source;

    public int Decrypt(int encrypted) => encrypted;
}

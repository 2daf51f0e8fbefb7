namespace Dunetrekka.Game;

/// <summary>A lever that the tutorial can raise and show how to pull.</summary>
public interface IPullArm
{
    /// <summary>It was let go after a pull that counts.</summary>
    event Action? Go;
}

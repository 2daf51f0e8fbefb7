namespace Dunetrekka.Game;

public sealed partial class UIManager
{
    /// <summary>One block of the screen. Only the first disposal lifts it.</summary>
    sealed class ScreenBlockerDisposable : IDisposable
    {
        UIManager? blocked;

        public ScreenBlockerDisposable(UIManager manager)
        {
            blocked = manager;
            Count(1);
        }

        public void Dispose()
        {
            Count(-1);
            blocked = null;
        }

        void Count(int blocks)
        {
            blocked?.blockCount += blocks;
            blocked?.RefreshInput();
        }
    }
}

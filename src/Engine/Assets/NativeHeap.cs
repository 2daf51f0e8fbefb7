using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>The memory of the native libraries.</summary>
static class NativeHeap
{
    /// <summary>The C library of Linux keeps what textures have freed: hundreds of megabytes after some planets.</summary>
    public static void Trim()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = GiveBack(keep: 0); }
        catch (EntryPointNotFoundException) { } // other C libraries give back by themselves
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int GiveBack(nuint keep);
}

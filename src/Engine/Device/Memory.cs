using System.Runtime.InteropServices;

namespace Engine;

public static class Memory
{
    /// <summary>
    /// Gives the system back what is no longer used. It takes about ten milliseconds: for moments in which nobody sees a frame that comes late.
    /// </summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            // what drawing has freed would else stay with the process, some megabytes more each day
            _ = TrimHeap(0);
        }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException)
        {
            // another C library, which keeps less
        }
    }

    [DllImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static extern int TrimHeap(nint left);
}

namespace FamilyServer;

internal static class Pour
{
    /// <summary>Copies a body that may claim any length, and stops at the limit.</summary>
    public static async Task Into(Stream to, Stream from, long most, CancellationToken cancel)
    {
        var buffer = new byte[1 << 16];
        for (long sum = 0; ;)
        {
            var count = await from.ReadAsync(buffer, cancel);
            if (count == 0)
                return;
            sum += count;
            if (sum > most)
                throw new Refusal(413, "too large");
            await to.WriteAsync(buffer.AsMemory(0, count), cancel);
        }
    }
}

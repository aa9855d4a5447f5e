/*
 * Hands out random secrets that stand for a value until their time runs out, held in a dictionary
 * behind one lock. Give makes a secret, TryUse looks it up without spending or prolonging it, and
 * End withdraws those whose value equals the given one.
 */
using System.Security.Cryptography;

namespace FamilyServer;

/// <summary>Secrets that open something for a while. They live in memory: after a restart everybody asks again.</summary>
internal sealed class Grants<T>(TimeSpan life, TimeProvider clock)
{
    private readonly Lock _gate = new();
    private readonly Dictionary<string, (T Value, DateTimeOffset Until)> _grants = [];

    public string Give(T value)
    {
        var secret = RandomNumberGenerator.GetHexString(64, lowercase: true);
        lock (_gate)
        {
            // Expired grants are swept out here and not in TryUse, which therefore checks the time
            // itself. ToList is there because the loop removes entries.
            foreach (var old in _grants.Where(grant => grant.Value.Until <= clock.GetUtcNow()).Select(grant => grant.Key).ToList())
                _grants.Remove(old);
            _grants[secret] = (value, clock.GetUtcNow() + life);
        }

        return secret;
    }

    public bool TryUse(string secret, out T value)
    {
        lock (_gate)
        {
            var known = _grants.TryGetValue(secret, out var grant) && grant.Until > clock.GetUtcNow();
            value = grant.Value;
            return known;
        }
    }

    public void End(T value)
    {
        lock (_gate)
        {
            foreach (var ended in _grants.Where(grant => Equals(grant.Value.Value, value)).Select(grant => grant.Key).ToList())
                _grants.Remove(ended);
        }
    }
}

/*
 * Accepts a server's TLS certificate when it is unexpired, not self-signed, free of policy errors,
 * and when its key or that of any element of its chain equals the configured one. The chain is
 * searched only if the certificate's own key doesn't match.
 */
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>Beside the standard validation, the server or one of its authorities must have the expected key.</summary>
public sealed class CustomCertificateHandler : CertificateHandler
{
    /// <summary>
    /// Built anew on every read, so a key set later in ServerHosts counts from the next validation
    /// on.
    /// </summary>
    static string[] PUB_KEYS => [ServerHosts.PublicKey];

    public override bool ValidateCertificate(X509Certificate2 certificate, X509Chain chain, SslPolicyErrors errors)
        => !IsSelfSigned(certificate) && !IsExpired(certificate) && errors == SslPolicyErrors.None
            && (IsMatchPublicKey(certificate.GetPublicKeyString())
                || chain.ChainElements.Any(element => IsMatchPublicKey(element.Certificate.GetPublicKeyString())));

    public static bool IsSelfSigned(X509Certificate2 certificate) => certificate.Subject == certificate.Issuer;
    /// <summary>
    /// NotAfter is in local time, hence Now and not UtcNow.
    /// </summary>
    public static bool IsExpired(X509Certificate2 certificate) => certificate.NotAfter <= DateTime.Now;
    public static bool IsMatchPublicKey(string key) => PUB_KEYS.Contains(key);
}

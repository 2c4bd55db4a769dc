using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Vorneth.Net;

/// <summary>Decides whether the client talks to a server that shows this certificate.</summary>
public abstract class CertificateHandler
{
    /// <summary>The errors are those of the standard validation: chain, validity and host name.</summary>
    public abstract bool ValidateCertificate(X509Certificate2 certificate, X509Chain chain, SslPolicyErrors errors);
}

public sealed class DefaultCertificateHandler : CertificateHandler
{
    public override bool ValidateCertificate(X509Certificate2 certificate, X509Chain chain, SslPolicyErrors errors)
        => errors == SslPolicyErrors.None;
}

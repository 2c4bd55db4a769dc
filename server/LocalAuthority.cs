using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Server;

/// <summary>
/// Vouches for the server on this machine. It is made on the first start and stays the same, so that the client can know
/// it by its key; the server's own certificate is a new one on every start.
/// </summary>
static class LocalAuthority
{
    const string FileName = "authority.pem";
    const int KeySize = 2048;
    static readonly TimeSpan life = TimeSpan.FromDays(3650), renewal = TimeSpan.FromDays(30);

    public static X509Certificate2 Open(string folder)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            var known = X509Certificate2.CreateFromPemFile(file);
            if (known.NotBefore < DateTime.Now && known.NotAfter - DateTime.Now > renewal)
                return known;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException)
        {
            // There is none yet, or none that can be read.
        }
        return Make(file);
    }

    static X509Certificate2 Make(string file)
    {
        using var key = RSA.Create(KeySize);
        var request = new CertificateRequest("CN=Mewkin island authority", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, true, 0, true));
        request.CertificateExtensions.Add(new X509KeyUsageExtension(X509KeyUsageFlags.KeyCertSign, true));
        // Whoever sets the clock back plays on.
        var authority = request.CreateSelfSigned(DateTimeOffset.UtcNow - life, DateTimeOffset.UtcNow + life);
        try
        {
            AtomicFile.WriteForOwner(file, $"{authority.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n");
        }
        catch (StorageException)
        {
            // The next start makes another one.
        }
        return authority;
    }

    public static X509Certificate2 Issue(X509Certificate2 authority, IPAddress host)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={host}", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(host);
        request.CertificateExtensions.Add(names.Build());
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new Oid("1.3.6.1.5.5.7.3.1", "server")], false));
        // Authorities of other folders bear the same name.
        request.CertificateExtensions.Add(X509AuthorityKeyIdentifierExtension.CreateFromCertificate(
            authority, includeKeyIdentifier: false, includeIssuerAndSerial: true));
        using var authorityKey = authority.GetRSAPrivateKey()!;
        using var issued = request.Create(
            authority.SubjectName, X509SignatureGenerator.CreateForRSA(authorityKey, RSASignaturePadding.Pkcs1),
            authority.NotBefore, authority.NotAfter, RandomNumberGenerator.GetBytes(16));
        var certificate = issued.CopyWithPrivateKey(key);
        if (!OperatingSystem.IsWindows())
            return certificate;
        // Windows serves nobody with a key that lies in memory only.
        using (certificate)
            return X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
    }
}

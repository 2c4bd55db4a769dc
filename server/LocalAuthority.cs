using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.Pkcs;
using System.Security.Cryptography.X509Certificates;

namespace Server;

/// <summary>
/// Vouches for the server on this machine. It is made on the first start and stays the same, so that the client can know
/// it by its key; the server's own certificate is a new one on every start.
/// </summary>
/// <remarks>
/// All of this also works in Wine, where the game for Windows can be tried: it joins no key to a certificate, and knows no
/// elliptic ones.
/// </remarks>
sealed class LocalAuthority(X509Certificate2 certificate, RSA key) : IDisposable
{
    const string FileName = "authority.pem";
    const int KeySize = 2048;
    static readonly TimeSpan life = TimeSpan.FromDays(3650), renewal = TimeSpan.FromDays(30);

    /// <summary>Without its key.</summary>
    public X509Certificate2 Certificate => certificate;

    public static LocalAuthority Open(string folder)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            var text = File.ReadAllText(file);
            var known = X509Certificate2.CreateFromPem(text);
            var key = RSA.Create();
            key.ImportFromPem(text);
            if (known.NotBefore < DateTime.Now && known.NotAfter - DateTime.Now > renewal
                && known.PublicKey.ExportSubjectPublicKeyInfo().AsSpan().SequenceEqual(key.ExportSubjectPublicKeyInfo()))
                return new LocalAuthority(known, key);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException)
        {
            // There is none yet, or none that can be read.
        }
        return Make(file);
    }

    static LocalAuthority Make(string file)
    {
        var key = RSA.Create(KeySize);
        var request = new CertificateRequest("CN=Mewkin island authority", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, true, 0, true));
        request.CertificateExtensions.Add(new X509KeyUsageExtension(X509KeyUsageFlags.KeyCertSign, true));
        // Whoever sets the clock back plays on.
        var certificate = Sign(request, request.SubjectName, key, DateTimeOffset.UtcNow - life, DateTimeOffset.UtcNow + life);
        try
        {
            AtomicFile.WriteForOwner(file, $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n");
        }
        catch (StorageException)
        {
            // The next start makes another one.
        }
        return new LocalAuthority(certificate, key);
    }

    static X509Certificate2 Sign(CertificateRequest request, X500DistinguishedName issuer, RSA key, DateTimeOffset from, DateTimeOffset to)
        => request.Create(
            issuer, X509SignatureGenerator.CreateForRSA(key, RSASignaturePadding.Pkcs1), from, to, RandomNumberGenerator.GetBytes(16));

    /// <summary>It has the authority's own key, since making another one takes time.</summary>
    public X509Certificate2 Issue(IPAddress host)
    {
        var request = new CertificateRequest($"CN={host}", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(host);
        // Wine reads names only.
        names.AddDnsName($"{host}");
        request.CertificateExtensions.Add(names.Build());
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new Oid("1.3.6.1.5.5.7.3.1", "server")], false));
        // Authorities of other folders bear the same name.
        request.CertificateExtensions.Add(X509AuthorityKeyIdentifierExtension.CreateFromCertificate(
            certificate, includeKeyIdentifier: false, includeIssuerAndSerial: true));
        using var issued = Sign(request, certificate.SubjectName, key, certificate.NotBefore, certificate.NotAfter);
        return Join(issued);
    }

    /// <summary>On Windows by way of a file's contents: it serves nobody with a key that lies in memory only.</summary>
    X509Certificate2 Join(X509Certificate2 issued)
    {
        // Not every Linux still reads such a file.
        if (!OperatingSystem.IsWindows())
            return issued.CopyWithPrivateKey(key);
        const string password = "island";
        var cover = new PbeParameters(PbeEncryptionAlgorithm.TripleDes3KeyPkcs12, HashAlgorithmName.SHA1, 1);
        var both = new Pkcs12SafeContents();
        both.AddCertificate(issued).Attributes.Add(new Pkcs9LocalKeyId([1]));
        both.AddShroudedKey(key, password, cover).Attributes.Add(new Pkcs9LocalKeyId([1]));
        var contents = new Pkcs12Builder();
        contents.AddSafeContentsUnencrypted(both);
        contents.SealWithMac(password, HashAlgorithmName.SHA1, 1);
        return X509CertificateLoader.LoadPkcs12(contents.Encode(), password);
    }

    public void Dispose() => key.Dispose();
}

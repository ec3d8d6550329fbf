namespace Oxbrill;

public enum FileType { AssetsFile, BundleFile, WebFile, ResourceFile, GZipFile, BrotliFile, ZipFile }

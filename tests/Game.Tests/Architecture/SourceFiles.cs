using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Dunetrekka.Game.Tests;

/// <summary>Where the types of a compiled library are written, as its symbols tell.</summary>
static class SourceFiles
{
    /// <summary>The kind of note in which a type without code keeps the list of its files.</summary>
    static readonly Guid TypeDefinitionDocuments = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    /// <summary>The path of each type that is written by hand, without the types within it.</summary>
    public static Dictionary<Type, string> Of(Assembly library)
    {
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(library.Location, ".pdb")));
        var reader = symbols.GetMetadataReader();
        return library.GetTypes().Where(type => type.DeclaringType == null).Select(type => (type, FilesOf(type).FirstOrDefault(IsWritten)))
            .Where(pair => pair.Item2 != null).ToDictionary(pair => pair.type, pair => pair.Item2!);

        IEnumerable<string> FilesOf(Type type)
        {
            var code = type.GetMembers(Mentions.All).OfType<MethodBase>()
                .Select(method => reader.GetMethodDebugInformation(MetadataTokens.MethodDefinitionHandle(method.MetadataToken & 0xffffff)).Document);
            var notes = reader.GetCustomDebugInformation(MetadataTokens.EntityHandle(type.MetadataToken)).Select(reader.GetCustomDebugInformation)
                .Where(note => reader.GetGuid(note.Kind) == TypeDefinitionDocuments)
                .Select(note => MetadataTokens.DocumentHandle(reader.GetBlobReader(note.Value).ReadCompressedInteger()));
            // The code of asynchronous methods lies in types within.
            return code.Concat(notes).Where(file => !file.IsNil).Select(file => reader.GetString(reader.GetDocument(file).Name))
                .Concat(type.GetNestedTypes(Mentions.All).SelectMany(FilesOf));
        }

        static bool IsWritten(string path) => !path.EndsWith(".g.cs");
    }
}

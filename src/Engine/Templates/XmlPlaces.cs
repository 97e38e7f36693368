using System.Xml;
using System.Xml.Linq;

namespace SceneEngine;

/// <summary>Where something stood in its file.</summary>
internal static class XmlPlaces
{
    /// <summary>An attribute made while reading speaks for one that was written.</summary>
    public static XAttribute At(this XAttribute made, XAttribute written)
    {
        made.AddAnnotation(written);
        return made;
    }

    public static (int Line, int Column) Place(this XObject what)
    {
        if (what.Annotation<XAttribute>() is { } written)
            return written.Place();
        IXmlLineInfo info = what;
        return (info.LineNumber, info.LinePosition);
    }
}

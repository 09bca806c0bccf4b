/*
 * Stores members in a list that fixes their order, and finds them through PlaceOf. Below 12
 * members PlaceOf scans the list; from 12 on it builds a dictionary from key to list position and
 * reuses it. Set and Remove must keep that dictionary in step with the list.
 */
namespace Noxa;

/// <summary>The members of a JSON object in their order; an index by key is made only for large objects.</summary>
internal sealed class JsonMembers
{
    private const int IndexedFrom = 12;

    private Dictionary<string, int>? places;

    public List<KeyValuePair<string, JsonNode>> List { get; } = [];

    public int Count => List.Count;

    public JsonNode? Find(string key) => PlaceOf(key) is >= 0 and var place ? List[place].Value : null;

    public void Set(string key, JsonNode value)
    {
        int place = PlaceOf(key);
        if (place >= 0)
        {
            // Replacing in place keeps the member's position, so the index stays valid.
            List[place] = new(key, value);
            return;
        }
        List.Add(new(key, value));
        places?.Add(key, List.Count - 1);
    }

    public bool Remove(string key)
    {
        int place = PlaceOf(key);
        if (place < 0) return false;
        List.RemoveAt(place);
        // Removal moves each later member down by one, which makes the stored positions wrong.
        // PlaceOf builds them anew when next needed.
        places = null;
        return true;
    }

    private int PlaceOf(string key)
    {
        if (List.Count < IndexedFrom)
        {
            for (int i = 0; i < List.Count; i++)
                if (List[i].Key == key) return i;
            return -1;
        }
        if (places is null)
        {
            places = new Dictionary<string, int>(List.Count);
            for (int i = 0; i < List.Count; i++) places[List[i].Key] = i;
        }
        return places.TryGetValue(key, out int place) ? place : -1;
    }
}

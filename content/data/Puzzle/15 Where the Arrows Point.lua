--[[message
A Link Monster is summoned from the Extra Deck with monsters on your field, as a rule one for each of its arrows. Levels do not matter. The arrows point at the zones around it.
Read what the Link Monster does for the zones at its arrows.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1600, 0, 0)

-- you
Debug.AddCard(215200, 0, 0, LOCATION_EXTRA, 0, POS_FACEDOWN_DEFENSE) -- Moorwatch Night Round
Debug.AddCard(201160, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Night Post Rider
Debug.AddCard(201000, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- Peat Cutter Osk
Debug.AddCard(4031928, 0, 0, LOCATION_MZONE, 3, POS_FACEUP_ATTACK) -- Moorwatch Volunteer

-- your opponent
Debug.AddCard(201240, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The King under the Causeway

Debug.ReloadFieldEnd()
Debug.ShowHint("Read what the Link Monster does for the zones at its arrows.")
aux.BeginPuzzle()

--[[
Solution:
Link Summon Moorwatch Night Round with both of your monsters.
Summon Night Post Rider to a zone at one of its arrows.
Attack The King under the Causeway with Night Post Rider, then attack with Moorwatch Night Round.
]]
-- > special summon Moorwatch Night
-- > choose Peat Cutter; Moorwatch Volunteer
-- > summon Night Post
-- > attack with Night Post
-- > attack with Moorwatch Night

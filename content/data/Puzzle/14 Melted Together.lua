--[[message
A Fusion Monster is summoned from the Extra Deck by a Spell that joins the materials named on it.
The materials need not come from your field.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 5900, 0, 0)

-- you
Debug.AddCard(200160, 0, 0, LOCATION_EXTRA, 0, POS_FACEDOWN_DEFENSE) -- Glasswright Prism Twins
Debug.AddCard(216120, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Fused at the Edges
Debug.AddCard(200100, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Glasswright Apprentice Mirel
Debug.AddCard(216000, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Blower
Debug.AddCard(216080, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Bottle Imp

Debug.ReloadFieldEnd()
Debug.ShowHint("The materials need not come from your field.")
aux.BeginPuzzle()

--[[
Solution:
Activate Fused at the Edges with the two monsters in your Graveyard.
Attack twice with Glasswright Prism Twins, and once with Glasswright Apprentice Mirel.
]]
-- > activate Fused
-- > choose Glasswright Blower; Glasswright Bottle
-- > attack with Glasswright Prism
-- > attack with Glasswright Prism
-- > attack with Glasswright Apprentice

--[[message
The Extra Deck is always available. An Xyz Monster is summoned from it by stacking monsters of the same Level on your field.
Bring two Level 4 monsters together, then open your Extra Deck.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 600, 0, 0)

-- you
Debug.AddCard(216200, 0, 0, LOCATION_EXTRA, 0, POS_FACEDOWN_DEFENSE) -- Glasswright Hourglass
Debug.AddCard(201100, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Millstone Sleeper
Debug.AddCard(201060, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Causeway Ox

-- your opponent
Debug.AddCard(201320, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Reed Piper

Debug.ReloadFieldEnd()
Debug.ShowHint("Bring two Level 4 monsters together, then open your Extra Deck.")
aux.BeginPuzzle()

--[[
Solution:
Summon Millstone Sleeper.
Xyz Summon Glasswright Hourglass, and attack.
]]
-- > summon Millstone
-- > special summon Glasswright Hourglass
-- > choose Causeway Ox; Millstone
-- > attack with Glasswright Hourglass

--[[message
A Ritual Monster is summoned by its Ritual Spell, with Tributes from your hand or field. Many monsters have effects, which you activate like Spells.
Read what the Ritual Monster can do.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 2600, 0, 0)

-- you
Debug.AddCard(200180, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Kilnmother Oressa
Debug.AddCard(200200, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Annealing Hour
Debug.AddCard(201060, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Causeway Ox
Debug.AddCard(201020, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Fogbound Heron

-- your opponent
Debug.AddCard(201260, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The Moor, Awake

Debug.ReloadFieldEnd()
Debug.ShowHint("Read what the Ritual Monster can do.")
aux.BeginPuzzle()

--[[
Solution:
Activate Annealing Hour and Tribute Causeway Ox and Fogbound Heron.
Destroy The Moor, Awake with the effect of Kilnmother Oressa, and attack.
]]
-- > activate Annealing
-- > choose Causeway Ox; Fogbound
-- > activate Kilnmother
-- > attack with Kilnmother

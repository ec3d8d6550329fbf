-- Moorwatch Captain Ferrow, Lantern High
local s = GetID()

local PLACES = LOCATION_DECK | LOCATION_GRAVE

function s.isEquip(c) return c:IsSpell() and c:IsType(TYPE_EQUIP) end

function s.strength(self)
  return 300 * #Duel.Find(function(c) return c:IsFaceup() and s.isEquip(c) end, self:GetControler(), LOCATION_SZONE)
end

function s.initial_effect(c)
  local function isFitting(card) return s.isEquip(card) and aux.CanWear(c, card) end
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroSetCard(0x1D8) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = s.strength})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE,
    condition = aux.WasSummonedBy(REASON_SYNCHRO), possible = aux.AND(aux.HasSpellZone, aux.Exists(isFitting, PLACES)),
    operation = function(_, p)
      local equipment = Duel.Select(SELECT_EQUIP, p, isFitting, PLACES, 0):First()
      if equipment then Duel.Equip(equipment, c) end
    end,
  })
end

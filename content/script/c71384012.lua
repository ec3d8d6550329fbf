-- Umbravoke Librarian
local s = GetID()

function s.isSpellcaster(m) return m:IsRace(RACE_SPELL_CASTER) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isSpellcaster, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK),
  }, aux.Recovers(function(m) return s.isSpellcaster(m) and m:IsAttribute(ATTRIBUTE_DARK) end)))
end

-- Mazegild Invitation
local s = GetID()

function s.isResident(m) return m:IsMonster() and aux.IsMazegild(m) end
function s.isStranger(m) return m:IsLocation(LOCATION_DECK | LOCATION_EXTRA) and not m:IsRace(RACE_FIEND) end

function s.invite(_, p)
  aux.SummonFrom(p, s.isResident, LOCATION_DECK)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, s.isStranger, {RESET_PHASE + PHASE_END, 2})
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1, operation = s.invite}, aux.Summons(s.isResident, LOCATION_DECK)))
  aux.AddMazegildTrigger(c, {
    range = LOCATION_GRAVE, desc = 1, key = 2, category = CATEGORY_ITSELF,
    possible = function() return c:GetTurnID() ~= Duel.GetTurn() and c:IsSSetable() end,
    operation = function(e) if e:IsRelated(c) then Duel.SetSpell(c) end end,
  })
end

-- Thornvow Reflection
local s, id = GetID()

local PLACES = LOCATION_HAND | LOCATION_MZONE | LOCATION_GRAVE

function s.isFirst(m) return m:IsMonster() and m:IsSetCard(0x205) and not m:IsCode(id) end
function s.isSecond(m) return m:IsRace(RACE_FIEND) and m:IsTextAttack(0) and m:IsTextDefense(0) end

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, s.isFirst, s.isSecond)
  c:EnableReviveLimit()
  aux.AddThorns(c)
  local function isSecond(m, e, p, first) return s.isSecond(m) and e:HasZone(p, Group.Of(first, m)) end
  local function isFirst(m, e, p) return s.isFirst(m) and Duel.Has(isSecond, p, PLACES, 0, 1, m, e, p, m) end
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_EXTRA, makesRoom = true, count = 1, key = 1, condition = aux.Exists(isFirst, PLACES),
    cost = function(e, p)
      local pair = Duel.Select(SELECT_TO_DECK, p, isFirst, PLACES, 0, 1, 1, nil, e, p)
      pair:Add(Duel.Select(SELECT_TO_DECK, p, isSecond, PLACES, 0, 1, 1, pair, e, p, pair[1]))
      Duel.Reveal(1 - p, pair)
      Duel.SendToDeck(pair, SEQ_DECKSHUFFLE)
    end,
  })
  c:RegisterEffect(Effect.Quick({count = 1, key = 2, condition = aux.AnswersOpponent(aux.IsMonsterEffect), cost = aux.TributeSelf}, aux.CountersAndDestroys()))
end
